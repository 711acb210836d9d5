import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {FreelancerServiceItem} from '@/api/records/freelancers';
import {ServiceSkills} from '@/foundation/controls/display/ServiceSkills';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {transformCloudinaryImg} from '@/foundation/helpers/pictures';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {splitSkills} from '../shared/lists';
import {ServiceRate} from '../shared/ServiceRate';

interface Props {
  service: FreelancerServiceItem;
  index: number;
  onPress: (service: FreelancerServiceItem) => void;
}

export const ServiceCard = memo(function ServiceCard({service, index, onPress}: Props) {
  const skills = splitSkills(service.LstSkills);
  return (
    <Pressable
      role="button"
      onPress={() => onPress(service)}
      style={({pressed}) => [styles.card, pressed && styles.pressed]}
      testID={`${TestIDType.View}SRItem${index}`}
    >
      <View style={styles.top}>
        <RuvoImage
          uri={transformCloudinaryImg(service.CoverImage ?? '', ['w_186', 'h_124', 'f_auto', 'dpr_2'])}
          imgStyle={styles.cover}
        />
        <View style={styles.text}>
          <Text numberOfLines={2} style={TextStyle.BOLD_MEDIUM}>
            {service.ServiceName}
          </Text>
          <ServiceRate service={service} />
        </View>
      </View>
      {skills.length > 0 && <ServiceSkills Skills={skills} style={styles.skills} />}
    </Pressable>
  );
});

export const ServicesSkeleton = () => (
  <View testID={TestIDType.View + 'LoaderSRTab'}>
    {[1, 2, 3].map((card) => (
      <Skeleton
        key={card}
        root={{...CardStyles.outlinedCard, gap: 12, marginBottom: 8, padding: 12}}
        levelone={[
          {attributes: {flexDirection: 'row', gap: 12}, primary_key: 1},
          {attributes: {flexDirection: 'row', gap: 8}, primary_key: 2},
          {attributes: {width: 96, height: 14}},
        ]}
        leveltwo={[
          {attributes: {width: 108, height: 72}, belongs_to: 1},
          {attributes: {flex: 1, gap: 10}, belongs_to: 1, primary_key: 3},
          ...[80, 64, 88].map((width) => ({attributes: {width, height: 28, borderRadius: 14}, belongs_to: 2})),
        ]}
        levelthree={(['95%', '60%', '80%'] as const).map((width) => ({attributes: {width, height: 16}, belongs_to: 3}))}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, marginBottom: 8},
  pressed: {opacity: 0.6},
  top: {flexDirection: 'row', gap: 12, padding: 12},
  cover: {width: 108, height: 72, borderRadius: 4, backgroundColor: RuvoColor.GREYF6},
  text: {flex: 1, gap: 6},
  skills: {paddingHorizontal: 12, paddingTop: 3, paddingBottom: 12, borderTopWidth: 1, borderColor: RuvoColor.GREY200},
});
