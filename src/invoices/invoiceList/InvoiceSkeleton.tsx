import {View} from 'react-native';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {CardStyles} from '@/foundation/theme/theme';

const card = {...CardStyles.elavatedCard, marginHorizontal: 16, marginBottom: 12, paddingVertical: 12};
const centredColumn = {alignSelf: 'center'} as const;
const heading = {height: 20, marginStart: 12, marginEnd: 16, marginBottom: 4};

/** Loading placeholder for an `InvoiceListItem`. */
export const InvoiceSkeleton = () => (
  <View style={card}>
    <Skeleton
      root={{height: 130, width: '100%', borderRadius: 4}}
      levelone={[
        {primary_key: 1, attributes: {flexDirection: 'row'}},
        {primary_key: 2, attributes: {flexDirection: 'row', justifyContent: 'space-between', marginTop: 16}},
      ]}
      leveltwo={[
        {belongs_to: 1, attributes: {...centredColumn, width: 72, height: 72, borderRadius: 6, marginStart: 16}},
        {belongs_to: 1, primary_key: 4, attributes: centredColumn},
        {belongs_to: 2, primary_key: 5, attributes: {}},
        {belongs_to: 2, primary_key: 6, attributes: centredColumn},
      ]}
      levelthree={[
        {belongs_to: 4, attributes: {...heading, width: 125, marginTop: 6}},
        {belongs_to: 4, attributes: {...heading, width: 100}},
        {belongs_to: 4, attributes: {...heading, width: 70}},
        {belongs_to: 5, attributes: {width: 92, height: 14, marginHorizontal: 16, marginBottom: 4}},
        {belongs_to: 5, attributes: {width: 72, height: 14, marginHorizontal: 16}},
        {belongs_to: 6, attributes: {width: 80, height: 21, margin: 1, marginHorizontal: 16}},
      ]}
    />
  </View>
);
