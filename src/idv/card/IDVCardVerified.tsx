import {Text} from 'react-native';
import {navigate} from '@/foundation/platform/navigation';
import {TextStyle} from '@/foundation/theme/theme';
import {IntroItem} from '../shared/IntroItem';
import {sections} from '../shared/sections';
import {StepFrame} from '../shared/StepFrame';
import {CardPrivacyNote} from './CardPrivacyNote';

export const IDVCardVerified = () => (
  <StepFrame title="Credit Card Verification" step={7} button={{onPress: () => navigate('IDVReviewSubmission')}}>
    <Text style={TextStyle.MEDIUM_LARGE}>{sections.card.subTitle}</Text>
    <IntroItem state="done" title="Add Card" subTitle="Enter card info. A temporary charge will be made." />
    <IntroItem state="done" title="Verify Charged Amount" subTitle="Verify by entering the amount charged." />
    <CardPrivacyNote />
  </StepFrame>
);
