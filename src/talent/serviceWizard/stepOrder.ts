const classification = [
  'AddServiceCategorySelection',
  'AddServiceSubCategorySelection',
  'AddServiceSkillsSelection',
  'AddServicePaymentsInfo',
] as const;

const serviceSteps = ['AddEditServiceBasic', ...classification, 'AddServiceUploadImage', 'AddServicePreview'] as const;
const resourceSteps = ['AddEditServiceBasic', 'AddServiceUploadImage', ...classification, 'AddServicePreview'] as const;

export type ServiceStep = (typeof serviceSteps)[number];

declare module '@/foundation/platform/navigation' {
  interface Routes {
    AddEditServiceBasic: undefined;
    AddServiceCategorySelection: undefined;
    AddServiceSubCategorySelection: undefined;
    AddServiceSkillsSelection: undefined;
    AddServicePaymentsInfo: undefined;
    AddServiceUploadImage: undefined;
    AddServicePreview: undefined;
  }
}

/** A dedicated resource gets its picture right after the basics, a service just before the preview. */
export const stepOrder = (forService: boolean): readonly ServiceStep[] => (forService ? serviceSteps : resourceSteps);
