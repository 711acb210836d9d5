import {Text, View} from 'react-native';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

const colours = Object.entries(RuvoColor).map(([name, backgroundColor]) => (
  <View key={name} style={{flexDirection: 'row', gap: 12, alignItems: 'center'}}>
    <View style={{width: 32, height: 32, borderRadius: 4, borderWidth: 1, borderColor: '#0002', backgroundColor}} />
    <Text style={TextStyle.REGULAR_SMALL}>{name}</Text>
  </View>
));

const texts = Object.entries(TextStyle).map(([name, style]) => (
  <Text key={name} style={style}>
    {name} $1,234.50
  </Text>
));

export default [
  {name: 'RuvoColor', states: {'': <View style={{gap: 4}}>{colours}</View>}},
  {name: 'TextStyle', states: {'': <View style={{gap: 8}}>{texts}</View>}},
] satisfies Entry[];
