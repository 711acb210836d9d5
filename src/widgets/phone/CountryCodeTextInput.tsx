import {useState} from 'react';
import {
  Image,
  Pressable,
  StyleSheet,
  Text,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle as RNTextStyle,
  type ViewStyle,
} from 'react-native';
import {fieldBox, fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {useNotice} from '@/foundation/overlays/OverlayProvider';
import type {Country} from '@/foundation/tables/countries';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';
import {CountryCodePicker, countryFlag} from './CountryCodePicker';

interface Props extends Pick<
  TextInputProps,
  'aria-label' | 'value' | 'onChangeText' | 'placeholder' | 'placeholderTextColor' | 'autoFocus' | 'onSubmitEditing'
> {
  country: Country;
  onSelectCountry: (country: Country) => void;
  errorMsg?: string;
  /** A red border without a message. */
  isError?: boolean;
  /** False: the field shows its number, and a press runs `onPress`. */
  editable?: boolean;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<RNTextStyle>;
  testID?: string;
}

/** A phone number field with a country button showing flag and dial code. */
export function CountryCodeTextInput({
  country,
  onSelectCountry,
  errorMsg,
  isError = false,
  editable = true,
  onPress,
  containerStyle,
  style,
  inputStyle,
  onChangeText,
  testID = '',
  ...field
}: Props) {
  const {value, placeholder, placeholderTextColor = RuvoColor.GREY300} = field;
  const [isFocused, setFocused] = useState(false);
  // The field may itself be inside a sheet.
  const sheet = useNotice();

  const pickCountry = () =>
    sheet.open({
      content: (
        <CountryCodePicker
          onSelectCountry={(picked) => {
            sheet.close();
            onSelectCountry(picked);
          }}
        />
      ),
      avoidKeyboard: true,
    });

  return (
    <View style={containerStyle}>
      <View style={[fieldBox(isError || !!errorMsg, isFocused), styles.box, style]}>
        <Pressable
          role="button"
          aria-label={`${country.name}, ${country.dialCode}`}
          style={styles.country}
          onPress={pickCountry}
          testID={TestIDType.Action + 'CountryCode'}
        >
          <Image source={country.flag} style={countryFlag} />
          <RuvoIcon name="chevron-down" size={16} color={RuvoColor.GREY400} />
          <Text style={fieldStyles.text}>{country.dialCode}</Text>
        </Pressable>
        {editable ? (
          <TextInput
            aria-label={placeholder}
            keyboardType="number-pad"
            returnKeyType="done"
            autoComplete="tel-national"
            {...field}
            // A number is often pasted as "+1 (512) 555-0100".
            onChangeText={(text) => onChangeText?.(text.replace(/\D/g, '').slice(0, 15))}
            placeholderTextColor={placeholderTextColor}
            style={[fieldStyles.text, styles.field, inputStyle]}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            testID={testID}
          />
        ) : (
          <Pressable role="button" style={styles.selector} onPress={onPress} testID={TestIDType.Action + testID}>
            <Text
              numberOfLines={1}
              style={[fieldStyles.text, {color: value ? RuvoColor.BLACK : placeholderTextColor}, inputStyle]}
              testID={testID}
            >
              {value || placeholder}
            </Text>
          </Pressable>
        )}
      </View>
      {!!errorMsg && (
        <Text aria-live="polite" style={[fieldStyles.error, styles.error]} testID={TestIDType.Error + testID}>
          {errorMsg}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {height: 48, flexDirection: 'row', alignItems: 'center'},
  country: {flexDirection: 'row', alignItems: 'center', gap: 6, height: '100%', paddingStart: 12, paddingEnd: 8},
  field: {flex: 1, minWidth: 0, height: '100%', paddingVertical: 0, paddingEnd: 16},
  selector: {flex: 1, height: '100%', justifyContent: 'center', paddingEnd: 16},
  error: {marginTop: 4},
});
