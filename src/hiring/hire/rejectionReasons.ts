import {JobRejection} from '@/api/records/jobs';

const reasons = (title: string): Record<number, string> => ({
  [JobRejection.CommissionOnly]: `We are currently unable to approve your job ${title}, because it looks like the compensation for the freelancer is solely based on commission.\n\nIf you can come up with a compensation structure that is not only based on commission - please feel free to resubmit your Job Post.`,
  [JobRejection.UnpaidWork]: `We are currently unable to approve your job ${title}, because it looks like you require unpaid work or mock-ups before awarding the job.\n\nWe recommend you search for freelancers by skills, review their portfolios, and consider the feedback they've received on our site to help make the best hiring decision possible.\n\nAfter hiring a Freelancer, you can build a request for mock-ups into your agreement.`,
  [JobRejection.DirectHire]: `We are currently unable to approve your ${title}, because it looks like you intend to directly hire someone for your company.\n\nAt this point Ruvo is a platform that exists to connect Employers and Freelancers. We require that you hire and pay through our site. If that is the case, please feel free to edit your post clarifying the services you need and resubmit your Job Post.`,
  [JobRejection.Homework]: `We are currently unable to approve your job ${title}, because it looks like you intend to hire a Freelancer to work on a project related to school or homework.`,
  [JobRejection.Advertisement]:
    'At this point Ruvo does not support Job Posts that act as advertisements (e.g. sales, event announcements, or classified listings).',
  [JobRejection.TooLittleInformation]: `It looks like we need a little more information in order to approve your job ${title}.\n\nRuvo is a platform that can connect you to the right freelancer for your job. Adding clear details to your Job Post is the first step to making that connection possible.\n\nWe find that the more information you can provide – the better! Try to answer your job's 5 W's (Who, What, When, Where, Why).`,
  [JobRejection.UnsupportedKindOfJob]:
    "After reviewing your post, we are currently unable to approve your job. Based on the kind of jobs that our site typically supports, we are unsure that Ruvo is the right platform to help you find the services you're looking for.",
  [JobRejection.PostedByFreelancer]: `It appears that you are currently using an "employer" account. After reviewing your job post ${title}  – it looks like you are actually a Freelancer!\n\nYou can simply delete your Employer account by clicking on the "edit account" button in the upper right-hand corner of Ruvo, and then create a new account as a Freelancer.`,
  [JobRejection.ViolatesTerms]:
    'We are currently unable to approve your job, because it could potentially violate the Terms of Service of Ruvo or another company.\n\n',
  [JobRejection.CompensationOutsideTerms]: `We are currently unable to approve your job ${title}, because it looks like the compensation method for the work is outside of the Terms of Service for Ruvo.`,
  [JobRejection.IdentityNotVerified]: `Based on the data available in your account we are requesting additional information before we can approve your job ${title}.\n\nPlease log into your Ruvo account and complete the ID Verification process. The sooner you provide the required documentation, the sooner we can review it and get your job back on track.`,
  [JobRejection.UnclearScope]: `We are currently unable to approve your job ${title} because the scope of work is not clear which does not define the requirement and purpose of job posting.\n\nWe find that, the more information you can provide, the better! Try to answer your job's 5 W's (Who, What, When, Where, Why).\n\nRuvo is a platform that can connect you to the right freelancer for your job. Adding clear details to your Job Post is the first step to making that connection possible.`,
  [JobRejection.NotInEnglish]:
    'At this point Ruvo does not support Job Posts in any language other than English. Please feel free to edit your post in the supported language and resubmit your Job Post.\n\nRuvo is a platform that can connect you to the right freelancer for your job. Adding clear details to your Job Post is the first step to making that connection possible.',
});

const advice = '\n\nWe suggest you edit the job keeping in mind the reasons above and submit again.';

/** Why a job was not approved, with its title between "**" marks. */
export const rejectionText = (rejectionId: number, jobTitle: string) =>
  (reasons(`**"${jobTitle}"**`)[rejectionId] ?? '') + advice;
