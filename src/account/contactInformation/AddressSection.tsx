/*
 * Shows the user's saved address and time zone for reading, with a link for changing them. All
 * values come from `detail`; editing is left to `onChange`. The tax service checkbox appears below
 * only where `isTaxServiceOffered` accepts the country's key.
 */
import {StyleSheet, Text, View} from 'react-native';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';
import type {UserDetail} from '@/shell/store/slices';
import {textStyles} from '../shared/textStyles';
import {isTaxServiceOffered, TaxService} from './TaxService';

/**
 * A pending identity review only fades the link; a press still reaches `onChange`, so the caller
 * has to deal with that case. Country, state, city and time zone are records whose `Value` is the
 * text to show, and each may be missing. The country's `Key`, not its displayed name, decides
 * about the tax service.
 */
export const AddressSection = ({detail, onChange}: {detail: UserDetail; onChange: () => void}) => (
  <>
    <View style={styles.heading}>
      <Text role="heading" style={TextStyle.BOLD_LARGE}>
        Address
      </Text>
      <TextLink
        size="medium"
        title="Change Address"
        onPress={onChange}
        name="ChangeAddress"
        style={detail.idvPendingReview && styles.unavailable}
      />
    </View>
    <View style={styles.values}>
      <Value label="Street Address" text={detail.Street} />
      <Value label="Country" text={detail.Country?.Value} />
      <Value label="State" text={detail.State?.Value} />
      <View style={styles.pair}>
        <View style={CommonStyles.flex}>
          <Value label="City" text={detail.City?.Value} />
        </View>
        <View style={CommonStyles.flex}>
          <Value label="ZIP Code" text={detail.Postalcode} />
        </View>
      </View>
      <Value label="Time Zone" text={detail.Timezone?.Value} />
    </View>
    {isTaxServiceOffered(detail.Country?.Key) && (
      <TaxService isSelected={!!detail.IsTaxService1099Enable} testID={TestIDType.CheckBox + 'TaxService'} />
    )}
  </>
);

/**
 * A missing or empty text becomes a dash, so the label never stands alone.
 */
const Value = ({label, text}: {label: string; text?: string}) => (
  <View>
    <Text style={textStyles.note}>{label}</Text>
    <Text style={TextStyle.REGULAR_LARGE}>{text || '–'}</Text>
  </View>
);

/**
 * `pair` puts city and ZIP code side by side; their flex wrappers share the width equally.
 */
const styles = StyleSheet.create({
  heading: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 20},
  unavailable: {opacity: 0.5},
  values: {gap: 16},
  pair: {flexDirection: 'row', gap: 16},
});
