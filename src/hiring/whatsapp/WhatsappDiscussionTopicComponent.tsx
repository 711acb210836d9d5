import {useState} from 'react';
import {Alert, Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import {fieldStyles} from '@/foundation/controls/fieldLook';
import {RuvoLoadingButton} from '@/foundation/controls/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/RuvoOutlineButton';
import {RuvoTextInput} from '@/foundation/controls/RuvoTextInput';
import {SheetFrame} from '@/foundation/controls/SheetFrame';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {errorText, hasFailed, wasCanceled, type Answer} from '@/api/http/clients';
import {FreelancersService} from '@/api/FreelancersService';
import {useLoaded} from '@/api/hooks/useLoaded';

const MIN_TOPIC_LENGTH = 5;

interface Props {
  connectFreelancer: (topic: string) => Promise<Answer>;
  freelancerScreenName: string;
}

/** The employer picks a suggested topic or types one. */
export function WhatsappDiscussionTopicComponent({connectFreelancer, freelancerScreenName}: Props) {
  const sheet = useBottomSheet();
  const topics = useLoaded(FreelancersService.getWhatsappDiscusstionTopics, '')?.Data ?? [];
  const [chosen, setChosen] = useState('');
  const [typed, setTyped] = useState('');
  const [isConnecting, setIsConnecting] = useState(false);

  const isTooShort = !!typed && typed.length < MIN_TOPIC_LENGTH;

  async function connect() {
    setIsConnecting(true);
    const answer = await connectFreelancer(chosen || typed);
    setIsConnecting(false);
    if (!hasFailed(answer)) return sheet.close();
    setChosen('');
    if (!wasCanceled(answer)) Alert.alert(errorText(answer));
  }

  return (
    <SheetFrame
      title={`Connect with ${freelancerScreenName} on WhatsApp`}
      titleTestID={TestIDType.Text + 'ConnectWith'}
      actions={
        <>
          <RuvoOutlineButton
            title="Cancel"
            disabled={isConnecting}
            onPress={() => sheet.close()}
            testID={TestIDType.Action + 'DTCancel'}
          />
          <RuvoLoadingButton
            title="Connect"
            icon="whatsapp"
            disabled={!chosen && typed.length < MIN_TOPIC_LENGTH}
            isLoading={isConnecting}
            onPress={connect}
            testID={TestIDType.Action + 'DTConnect'}
          />
        </>
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <Text style={TextStyle.MEDIUM_MEDIUM}>What would you like to discuss?</Text>
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={styles.topics}
          contentContainerStyle={styles.chips}
          testID={TestIDType.List + 'DiscussionTopics'}
        >
          {topics.map(({Value: topic}) => {
            const isChosen = topic === chosen;
            return (
              <Pressable
                key={topic}
                role="radio"
                aria-checked={isChosen}
                onPress={() => {
                  setChosen(topic);
                  setTyped('');
                }}
                style={[styles.chip, isChosen && styles.chosenChip]}
              >
                <Text style={[TextStyle.REGULAR_MEDIUM, isChosen && styles.chosenText]}>{topic}</Text>
              </Pressable>
            );
          })}
        </ScrollView>
        <Text style={TextStyle.MEDIUM_MEDIUM}>Or Create a New Discussion Topic</Text>
        <RuvoTextInput
          placeholder="Create a discussion topic..."
          value={typed}
          onChangeText={(text) => {
            setTyped(text);
            if (text) setChosen('');
          }}
          maxLength={40}
          isError={isTooShort}
          testID={TestIDType.TextInput + 'DiscussionTopic'}
        />
        {isTooShort && (
          <Text aria-live="polite" style={fieldStyles.error} testID={TestIDType.Error + 'DiscussionTopic'}>
            Please use at least {MIN_TOPIC_LENGTH} characters
          </Text>
        )}
        <Text style={styles.note}>We will send the Freelancer’s WhatsApp connect on your WhatsApp</Text>
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  body: {gap: 12, paddingHorizontal: 16, paddingBottom: 16},
  topics: {maxHeight: 140, flexGrow: 0},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  chip: {paddingHorizontal: 12, paddingVertical: 8, borderWidth: 1, borderColor: RuvoColor.GREY300, borderRadius: 20},
  chosenChip: {borderColor: RuvoColor.PRIMARY, backgroundColor: RuvoColor.PRIMARY},
  chosenText: {color: RuvoColor.WHITE},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
