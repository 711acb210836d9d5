import {Pressable, StyleSheet} from 'react-native';
import {BottomBar} from '@/foundation/controls/forms/BottomBar';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import {RuvoOutlineLoadingButton} from '@/foundation/controls/buttons/RuvoOutlineLoadingButton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';
import type {QuoteAction} from './quoteRules';
import type {HireAnswer} from './useQuoteActions';

interface Props {
  offered: readonly QuoteAction[];
  /** The response to the hire whose request is in flight. */
  sending?: HireAnswer;
  isAccountLocked: boolean;
  onMessage: () => void;
  onAnswerHire: (answer: HireAnswer) => void;
  onEdit: () => void;
  onEnterWorkRoom: () => void;
}

/** The buttons that a quote's status allows. */
export function QuoteActionBar({offered, sending, isAccountLocked, onMessage, onAnswerHire, ...props}: Props) {
  if (!offered.length) return null;
  if (offered.includes('answerHire')) {
    return (
      <BottomBar>
        <Pressable
          role="button"
          aria-label="Message"
          onPress={onMessage}
          style={({pressed}) => [styles.iconButton, pressed && styles.pressed]}
          testID={TestIDType.Action + 'Message'}
        >
          <RuvoIcon name="message" size={20} color={RuvoColor.PRIMARY} />
        </Pressable>
        <RuvoOutlineLoadingButton
          title="Decline"
          buttonColor={RuvoColor.MILD_RED}
          isLoading={sending === 'decline'}
          disabled={sending === 'accept'}
          onPress={() => onAnswerHire('decline')}
          testID={TestIDType.Action + 'Decline'}
        />
        <RuvoLoadingButton
          title="Accept"
          isLoading={sending === 'accept'}
          disabled={sending === 'decline'}
          onPress={() => onAnswerHire('accept')}
          testID={TestIDType.Action + 'Accept'}
        />
      </BottomBar>
    );
  }
  return (
    <BottomBar>
      {offered.includes('message') && (
        <RuvoOutlineIconButton
          title="Message"
          icon="message"
          onPress={onMessage}
          testID={TestIDType.Action + 'Message'}
        />
      )}
      {offered.includes('edit') && (
        <RuvoButton
          title="Edit Quote"
          disabled={isAccountLocked}
          onPress={props.onEdit}
          testID={TestIDType.Action + 'EditQuote'}
        />
      )}
      {offered.includes('enterWorkRoom') && (
        <RuvoButton
          title="Enter WorkRoom"
          onPress={props.onEnterWorkRoom}
          testID={TestIDType.Action + 'EnterWorkRoom'}
        />
      )}
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  iconButton: {
    width: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: RuvoColor.PRIMARY,
    borderRadius: 6,
  },
  pressed: {opacity: 0.2},
});
