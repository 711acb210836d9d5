import {Text, View} from 'react-native';
import type {AwardedProject} from '@/api/records/createInvoice';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {stepStyles} from './stepStyles';

type Props = {item: AwardedProject};

/** A job's title and id, and when it was awarded. */
export const JobHeading = ({item: {ProjectTitle, ProjectID, AwardedDate}}: Props) => (
  <>
    <Text style={TextStyle.MEDIUM_MEDIUM}>
      {ProjectTitle}
      {!!ProjectID && <Text style={TextStyle.REGULAR_MEDIUM}>{` (ID:\u00a0${ProjectID})`}</Text>}
    </Text>
    {!!AwardedDate && <Text style={stepStyles.note}>{AwardedDate}</Text>}
  </>
);

/** The other party's picture beside the job's facts. Put it in a row. */
export const JobSummary = ({item}: Props) => (
  <>
    <Avatar
      address={item.EmployerScreenIcon || item.FreelancerScreenIcon}
      size={44}
      of={item.IsForEmployer ? 'freelancer' : 'employer'}
    />
    <View style={stepStyles.texts}>
      <JobHeading item={item} />
      <Text style={stepStyles.note}>
        {[item.EmployerName || item.FreelancerName, item.AgreementTitle].filter(Boolean).join(' • ')}
      </Text>
    </View>
  </>
);

/** The card of the job that is being invoiced. */
export const SelectedAwardedJob = ({item}: Props) => (
  <View style={[stepStyles.card, stepStyles.row]} testID={TestIDType.View + 'SelectedJob'}>
    <JobSummary item={item} />
  </View>
);
