import type {PropsWithChildren, ReactNode} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {settings} from '@/foundation/platform/settings';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

const Site = () => <Text style={TextStyle.BOLD_MEDIUM}>{new URL(settings.BASE).host}</Text>;

function Explanation({children}: PropsWithChildren) {
  const {bottom} = useSafeAreaInsets();
  return (
    <ScrollView bounces={false} contentContainerStyle={[styles.page, {paddingBottom: 24 + bottom}]}>
      <Text role="heading" style={TextStyle.BOLD_XLARGE}>
        Why can’t I apply?
      </Text>
      {children}
    </ScrollView>
  );
}

const Criterion = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={styles.criterion}>
    <Text style={TextStyle.MEDIUM_MEDIUM}>{title}</Text>
    <Text style={styles.text}>{children}</Text>
  </View>
);

/** What established employers require. Closes with `true` for "Start ID Verification". */
export function SendQuoteCriteriaPopup() {
  const sheet = useBottomSheet();
  return (
    <Explanation>
      <Text style={styles.text}>
        To send a quote to this Employer<Text style={styles.mark}>*</Text> , you must have one of the following
      </Text>
      <Criterion title="Minimum $1000 in All-Time Earnings">
        Have a minimum of $1,000 as your all-time earnings on Ruvo.
      </Criterion>
      <View style={styles.line} />
      <Criterion title="Complete ID Verification">
        Visit <Site /> and initiate ID verification from account settings
      </Criterion>
      <Text role="link" onPress={() => sheet.close(true)} style={styles.link} testID={TestIDType.Action + 'StartIDV'}>
        Start ID Verification
      </Text>
      <View style={styles.line} />
      <Criterion title="Get A Paid Membership">
        We recommend you to visit <Site /> and know more about memberships
      </Criterion>
      <View style={styles.line} />
      <Text style={styles.text}>
        * Employers that have a verified payment method, a verified ID or already made payments in the past.
      </Text>
    </Explanation>
  );
}

const places = [
  'You are located in the time zone that matches the time zone specified for the job.',
  'You are located in the country specified for the job.',
  'You are located in the country of the province specified for the job.',
  'You are located in the country of the city specified for the job.',
];

/** The freelancer is outside the job's locations or time zones. */
export const QuoteApplyRestrictionPopup = () => (
  <Explanation>
    <Text style={styles.text}>This job has location/timezone requirements for the freelancers.</Text>
    <Text style={TextStyle.SEMIBOLD_MEDIUM}>To send a Quote, you must satisfy one of the following:</Text>
    {places.map((place, index) => (
      <View key={place} style={CommonStyles.row}>
        <Text style={styles.text}>{`${index + 1}.  `}</Text>
        <Text style={[styles.text, CommonStyles.flex]}>{place}</Text>
      </View>
    ))}
  </Explanation>
);

const styles = StyleSheet.create({
  page: {gap: 12, paddingTop: 24, paddingHorizontal: 16},
  text: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.BLACK38},
  // A superscript that does not change the line height.
  mark: {...TextStyle.BOLD_MEDIUM, verticalAlign: 'top'},
  criterion: {gap: 4},
  line: {height: 1, backgroundColor: RuvoColor.GREY200},
  link: {...TextStyle.SEMIBOLD_MEDIUM, color: RuvoColor.PRIMARY, alignSelf: 'flex-start'},
});
