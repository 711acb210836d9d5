import {StyleSheet, Text} from 'react-native';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {navigate} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {Notice} from '../shared/ConversationFrame';
import {notices, type NoticeKind} from './boardAccess';

const openGuidelines = () =>
  openRuvoWebSite({url: `${settings.BASE}/help/freelancer/job-qa-freelancer/`, title: 'Job Q&A'});

export function BlockedReasonComponent({kind}: {kind: NoticeKind}) {
  const {start, middle, end} = notices[kind];
  return (
    <Notice>
      {start}
      <Text role="link" onPress={openGuidelines} style={styles.link} testID={TestIDType.Action + 'QnAGuidelines'}>
        Q&A Guidelines
      </Text>
      {middle}
      <Text
        role="link"
        onPress={() => navigate('ContactUs')}
        style={styles.link}
        testID={TestIDType.Action + 'QnAContactUs'}
      >
        Contact Us
      </Text>
      {end}
    </Notice>
  );
}

const styles = StyleSheet.create({link: {color: RuvoColor.PRIMARY}});
