import {Alert, Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import {useRequest} from '@/api/hooks/useRequest';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {unwrapList} from '@/api/http/guards';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {errorText, type Answer} from '@/api/http/clients';
import {FreelancersService} from '@/api/FreelancersService';

const MIN_TOPIC_LENGTH = 5;

interface Props {
  connectFreelancer: (topic: string) => Promise<Answer>;
  freelancerScreenName: string;
}

/** The employer picks a suggested topic or types one. */
export function WhatsappDiscussionTopicComponent({connectFreelancer, freelancerScreenName}: Props) {
  const request = useRequest(async () => unwrapList(await FreelancersService.getWhatsappDiscusstionTopics()));
  const form = useSheetForm({
    initialValues: {chosen: '', typed: ''},
    send: ({chosen, typed}) => connectFreelancer(chosen || typed),
    onFailure(failure) {
      form.set({chosen: ''});
      Alert.alert(errorText(failure));
    },
  });
  const {chosen, typed} = form.values;
  const isTooShort = !!typed && typed.length < MIN_TOPIC_LENGTH;

  return (
    <SheetFrame
      title={`Connect with ${freelancerScreenName} on WhatsApp`}
      titleTestID={TestIDType.Text + 'ConnectWith'}
      actions={
        <SheetFormButtons
          form={form}
          title="Connect"
          icon="whatsapp"
          disabled={!chosen && typed.length < MIN_TOPIC_LENGTH}
          testID={TestIDType.Action + 'DTConnect'}
          cancelTestID={TestIDType.Action + 'DTCancel'}
        />
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <Text style={TextStyle.MEDIUM_MEDIUM}>What would you like to discuss?</Text>
        <WhenLoaded request={request}>
          {(topics) => (
            <TopicChips
              topics={topics.map(({Value}) => Value)}
              chosen={chosen}
              onChoose={(topic) => form.set({chosen: topic, typed: ''})}
            />
          )}
        </WhenLoaded>
        <Text style={TextStyle.MEDIUM_MEDIUM}>Or Create a New Discussion Topic</Text>
        <RuvoTextInput
          placeholder="Create a discussion topic..."
          value={typed}
          onChangeText={(text) => form.set({typed: text, chosen: text ? '' : chosen})}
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

interface ChipsProps {
  topics: string[];
  chosen: string;
  onChoose: (topic: string) => void;
}

const TopicChips = ({topics, chosen, onChoose}: ChipsProps) => (
  <ScrollView
    nestedScrollEnabled
    keyboardShouldPersistTaps="handled"
    style={styles.topics}
    contentContainerStyle={styles.chips}
    testID={TestIDType.List + 'DiscussionTopics'}
  >
    {topics.map((topic) => (
      <Pressable
        key={topic}
        role="radio"
        aria-checked={topic === chosen}
        onPress={() => onChoose(topic)}
        style={[styles.chip, topic === chosen && styles.chosenChip]}
      >
        <Text style={[TextStyle.REGULAR_MEDIUM, topic === chosen && styles.chosenText]}>{topic}</Text>
      </Pressable>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  body: {gap: 12, paddingHorizontal: 16, paddingBottom: 16},
  topics: {maxHeight: 140, flexGrow: 0},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  chip: {paddingHorizontal: 12, paddingVertical: 8, borderWidth: 1, borderColor: RuvoColor.GREY300, borderRadius: 20},
  chosenChip: {borderColor: RuvoColor.PRIMARY, backgroundColor: RuvoColor.PRIMARY},
  chosenText: {color: RuvoColor.WHITE},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
