/** "Porto, Portugal" */
export const formatPlace = ({City, Country}: {City?: string | null; Country?: string | null}) =>
  [City, Country].filter(Boolean).join(', ');
