/*
 * Shows the link controls, from plain text links to links for files and attachments, in the sizes
 * and states they support. Props that a control needs but the example does not care about are kept
 * in shared objects and spread in, so each line shows only what differs.
 */
import {Text} from 'react-native';
import {InlineLink} from '@/foundation/controls/buttons/InlineLink';
import {SmallLink} from '@/foundation/controls/buttons/SmallLink';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {FileIconUrl} from '@/foundation/media/fileIcons';
import {DefaultImages} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AttachmentLink} from '@/talent/shared/AttachmentLink';
import {FileLink} from '@/widgets/uploads/FileRow';
import type {Entry} from '../../App';

/**
 * Spread into TextLink, SmallLink and InlineLink; each example adds its own title.
 */
const link = {name: 'Example', onPress() {}};
const longTitle = 'Illustrations for a picture book about a lighthouse keeper and her cat';
/**
 * The logo serves as the file, so FileURL points to an image the app already uses and not to an
 * upload.
 */
const file = {FileName: 'logo.png', FileURL: DefaultImages.logo};
/**
 * AttachmentLink takes a testID where the other links take a name, so it has its own set of shared
 * props.
 */
const attachment = {testID: 'ActionExample', onPress() {}};

/**
 * InlineLink is nested in a Text so that it flows with the sentence around it. The file attachment
 * gets its icon from its name, "Resume.pdf"; the video has no iconUrl.
 */
export default [
  {
    name: 'TextLink',
    states: {
      large: <TextLink {...link} title="Change phone number" />,
      disabled: <TextLink {...link} title="Change phone number" disabled />,
      'long text': <TextLink {...link} title={longTitle} />,
      medium: <TextLink {...link} size="medium" title="Change Address" />,
      'with an icon': <TextLink {...link} size="medium" icon="add" title="Add New Payment Method" />,
      loading: <TextLink {...link} size="medium" title="Change" isLoading />,
    },
  },
  {
    name: 'SmallLink',
    states: {normal: <SmallLink {...link} title="See More" />, 'long text': <SmallLink {...link} title={longTitle} />},
  },
  {
    name: 'InlineLink',
    states: {
      normal: (
        <Text style={TextStyle.REGULAR_MEDIUM}>
          If the deposits have not arrived after three days, please <InlineLink {...link} title="contact us" />.
        </Text>
      ),
    },
  },
  {
    name: 'FileLink',
    states: {
      normal: <FileLink file={file} />,
      'in colour, with a second line': (
        <FileLink file={file} color={RuvoColor.PRIMARY}>
          <Text style={TextStyle.REGULAR_SMALL}>12 KB</Text>
        </FileLink>
      ),
    },
  },
  {
    name: 'AttachmentLink',
    states: {
      file: <AttachmentLink {...attachment} title="Resume.pdf" iconUrl={FileIconUrl('Resume.pdf')} />,
      video: <AttachmentLink {...attachment} title="Media Embed" />,
    },
  },
] satisfies Entry[];
