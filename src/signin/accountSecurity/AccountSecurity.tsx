import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AccountSecurityHeader} from '../shared/AccountSecurityHeader';
import {SignInPage} from '../shared/SignInPage';

const kinds = [
  {
    route: 'Setup2FA',
    title: 'Two-Factor Authentication',
    text: 'System will prompt a combination of password and 6 digit code using Google Authenticator',
    name: '2FA',
  },
  {
    route: 'SetupSecurityQuestions',
    title: 'Security Questions',
    text: 'System will prompt you to answer questions that you have setup and only known by you',
    name: 'SQ',
  },
] as const;

/** Offers accounts without a second step the choice of one. */
export function AccountSecurity() {
  const [chosen, setChosen] = useState<(typeof kinds)[number]>(kinds[0]);

  return (
    <View style={CommonStyles.flex}>
      <AccountSecurityHeader showBackButton={false} />
      <SignInPage>
        <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header">
          Setup Account Security
        </Text>
        <Text style={styles.line}>Choose account security type</Text>
        <View style={styles.cards} accessibilityRole="radiogroup">
          {kinds.map((kind) => (
            <Pressable
              key={kind.name}
              role="radio"
              aria-checked={kind === chosen}
              style={[styles.card, kind === chosen && styles.chosen]}
              onPress={() => setChosen(kind)}
              testID={TestIDType.CheckBox + kind.name}
            >
              <ChoiceMark kind="radio" isSelected={kind === chosen} />
              <View style={styles.texts}>
                <Text style={TextStyle.MEDIUM_LARGE}>{kind.title}</Text>
                <Text style={styles.text}>{kind.text}</Text>
              </View>
            </Pressable>
          ))}
        </View>
        <View style={CommonStyles.row}>
          <RuvoButton
            title="Get Started"
            onPress={() => navigate(chosen.route)}
            testID={TestIDType.Action + 'Continue'}
          />
        </View>
      </SignInPage>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400, marginTop: 12},
  cards: {gap: 12, marginVertical: 24},
  card: {flexDirection: 'row', gap: 12, padding: 16, borderWidth: 1, borderColor: RuvoColor.GREY200, borderRadius: 4},
  chosen: {borderColor: RuvoColor.PRIMARY},
  texts: {flex: 1, gap: 4},
  text: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
