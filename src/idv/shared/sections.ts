import type {IconName} from '@/foundation/theme/RuvoIcon';

export interface Section {
  icon: IconName;
  title: string;
  subTitle: string;
}

/** The parts of a verification, as the start screen and the review list them. */
export const sections = {
  phone: {icon: 'phone', title: 'Phone Number', subTitle: 'Verify your phone number'},
  personal: {icon: 'mail', title: 'Contact Information', subTitle: 'Legal Name and Residential Address'},
  selfie: {
    icon: 'camera',
    title: 'Current Photo',
    subTitle: 'Your photo taken within 60 days and showing your entire face',
  },
  govId: {
    icon: 'id',
    title: 'Government Issued ID',
    subTitle: 'Front and back side of your Photo ID showing all 4 edges',
  },
  addressProof: {
    icon: 'location',
    title: 'Proof of Address',
    subTitle: 'Address proof dated within 60 days and confirms your name and address on account',
  },
  card: {
    icon: 'credit-card',
    title: 'Verify Credit Card',
    subTitle: 'Add a card and verify the amount you get charged.',
  },
} satisfies Record<string, Section>;
