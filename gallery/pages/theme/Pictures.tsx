import {Text, View} from 'react-native';
import codes from '@/foundation/theme/icon-codes.json';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

const icons = (Object.keys(codes) as IconName[]).sort().map((name) => (
  <View key={name} style={{width: 82, alignItems: 'center', gap: 4}}>
    <RuvoIcon name={name} />
    <Text style={[TextStyle.REGULAR_TINY, {textAlign: 'center'}]}>{name}</Text>
  </View>
));

const svgUrl = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="120"><rect width="200" height="120" fill="${colour}"/><circle cx="100" cy="60" r="40" fill="#fff"/></svg>`,
  )}`;
const picture = svgUrl(RuvoColor.PRIMARY);
const other = svgUrl(RuvoColor.ORANGE);
const missing = 'data:image/png;base64,AAAA';
const box = {width: 200, height: 130};
const avatar = {width: 48, height: 48, borderRadius: 24};

export default [
  {name: 'RuvoIcon', states: {'': <View style={{flexDirection: 'row', flexWrap: 'wrap', gap: 8}}>{icons}</View>}},
  {
    name: 'RuvoImage',
    states: {
      'fills its box': <RuvoImage uri={picture} imgStyle={box} />,
      'whole picture': (
        <RuvoImage uri={picture} imgStyle={[box, {backgroundColor: RuvoColor.GREYF6}]} resizeMode="contain" />
      ),
      avatar: <RuvoImage uri={picture} imgStyle={avatar} />,
      failed: <RuvoImage uri={missing} imgStyle={box} />,
      'failed, small': <RuvoImage uri={missing} imgStyle={avatar} noBorder />,
      'failed, with a fallback': <RuvoImage uri={missing} fallbackImage={other} imgStyle={box} showLoader />,
      'failed, with a placeholder': <RuvoImage uri={missing} placeholder={other} imgStyle={avatar} />,
    },
  },
] satisfies Entry[];
