/*
 * Shows a granted request as a card with the registration date, the client ID and the client
 * secret. Whether the secret is visible is the card's only state; asking for new credentials is
 * left to `onRequestAgain`. The lines share `Row`, which takes an optional control after its
 * value.
 */
import {useState, type ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {date} from '@/foundation/helpers/dates';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {ApiAccess} from '@/api/records/account';
import {textStyles} from '../shared/textStyles';

/** The mask has a fixed length, so that it does not reveal the secret's. */
const mask = '•'.repeat(12);

/** The client credentials. The secret is not rendered until the user asks for it. */
export function RequestGranted({access, onRequestAgain}: {access: ApiAccess; onRequestAgain: () => void}) {
  // Starts hidden on each mount, so leaving the screen and coming back hides the secret again.
  const [isRevealed, setIsRevealed] = useState(false);

  // While hidden, the text holds the mask and not the secret, so selecting or reading it aloud
  // gives only dots. The label names what a press will do, while the icon shows the present state:
  // "Show Client Secret" goes with the `hide` icon.
  return (
    <View style={styles.card}>
      <Text role="heading" style={TextStyle.BOLD_LARGE}>
        Request Granted
      </Text>
      <Row label="Register Data" value={date(access.DateRegistered, 'shortDate')} />
      <Row label="Client ID" value={access.ClientKey} />
      <Row label="Client Secret" value={isRevealed ? access.ClientSecret : mask}>
        <Pressable
          role="button"
          aria-label={isRevealed ? 'Hide Client Secret' : 'Show Client Secret'}
          onPress={() => setIsRevealed(!isRevealed)}
          style={CommonStyles.touchTarget}
          testID={TestIDType.Action + 'RevealSecret'}
        >
          <RuvoIcon name={isRevealed ? 'show' : 'hide'} size={20} color={RuvoColor.PRIMARY} />
        </Pressable>
      </Row>
      <RuvoButton title="Request Again" onPress={onRequestAgain} testID={TestIDType.Action + 'RequestAgain'} />
    </View>
  );
}

/**
 * The value is selectable so that credentials can be copied. A null value leaves the space beside
 * the label blank.
 */
const Row = ({label, value, children}: {label: string; value: string | null; children?: ReactNode}) => (
  <View style={styles.row}>
    <Text style={textStyles.note}>{label}</Text>
    <Text selectable style={styles.value}>
      {value}
    </Text>
    {children}
  </View>
);

/**
 * `flex: 1` with `minWidth: 0` lets a long key shrink and wrap within the row instead of pushing
 * the reveal button out.
 */
const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, gap: 16, padding: 16},
  row: {flexDirection: 'row', alignItems: 'flex-start', gap: 12},
  value: {...TextStyle.MEDIUM_MEDIUM, flex: 1, minWidth: 0, textAlign: 'right'},
});
