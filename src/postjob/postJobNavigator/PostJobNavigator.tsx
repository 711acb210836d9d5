import type {ScreenProps} from '@/foundation/platform/navigation';
import {WizardStack} from '@/foundation/wizard/WizardStack';
import {PostJob} from '../steps/PostJob';
import {PostJobPaymentInfo} from '../steps/PostJobPaymentInfo';
import {PostJobPreview} from '../steps/PostJobPreview';
import {PostJobVisibilitySelection} from '../steps/PostJobVisibilitySelection';
import {PostJobCategorySelection, PostJobSkillsSelection, PostJobSubCategorySelection} from '../steps/selectionSteps';
import {PostJobProvider} from '../wizard/PostJobProvider';

declare module '@/foundation/platform/navigation' {
  interface Routes {
    PostJobBasic: undefined;
    PostJobCategorySelection: undefined;
    PostJobSubCategorySelection: undefined;
    PostJobSkillsSelection: undefined;
    PostJobPaymentInfo: undefined;
    PostJobVisibilitySelection: undefined;
    PostJobPreview: undefined;
  }
}

const steps = {
  PostJobBasic: PostJob,
  PostJobCategorySelection,
  PostJobSubCategorySelection,
  PostJobSkillsSelection,
  PostJobPaymentInfo,
  PostJobVisibilitySelection,
  PostJobPreview,
};

/** The wizard that posts, edits or reposts a job, or writes one for a single freelancer. */
export const PostJobNavigator = ({route}: ScreenProps<'PostJob'>) => (
  <PostJobProvider params={route.params ?? {}}>
    <WizardStack steps={steps} />
  </PostJobProvider>
);
