// Sentry's feedback widget is for browsers and never shown, but @sentry/browser builds its integration on import.
export const buildFeedbackIntegration = () => () => ({name: 'Feedback'});
