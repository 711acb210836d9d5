/*
 * Offers the 1099 tax service as a check box with an explanation, and decides who gets to see it.
 * The rule is separate from the component, so callers test it first and then render.
 */
import {StyleSheet, Text} from 'react-native';
import {RuvoCheckBox} from '@/foundation/controls/fields/RuvoCheckBox';
import {isSameId} from '@/foundation/helpers/ids';
import {isEmployer} from '@/foundation/theme/constants';
import {textStyles} from '../shared/textStyles';

/**
 * The country's Id as the server lists it; the address sheet passes the Id of the picked country.
 */
const UNITED_STATES = 1;

/**
 * Both conditions must hold, and a country that is not known yet may be passed as undefined.
 */
export const isTaxServiceOffered = (countryId?: number) => isEmployer && isSameId(countryId, UNITED_STATES);

interface Props {
  isSelected: boolean;
  /** Without it the check box is read-only. */
  onPress?: () => void;
  testID: string;
}

/**
 * A read-only box is dimmed only when it is not selected, so a service that is in use stays
 * clearly legible.
 */
export const TaxService = ({isSelected, onPress, testID}: Props) => (
  <>
    <RuvoCheckBox
      title="Opt into Ruvo's FREE 1099 tax service."
      isSelected={isSelected}
      onPress={onPress}
      disabled={!onPress}
      checkBoxTextStyle={!onPress && !isSelected && styles.dimmed}
      marginTop={24}
      testID={testID}
    />
    <Text style={styles.note}>
      We&apos;ll collect W-9 tax forms from Freelancers and issue 1099 forms to the IRS and to Freelancers for you. This
      service is available to Employers residing in the U.S. who pay qualifying U.S. Freelancers.
    </Text>
  </>
);

const styles = StyleSheet.create({
  dimmed: {opacity: 0.4},
  note: {...textStyles.note, marginTop: 8, marginStart: 28},
});
