import {StyleSheet} from 'react-native';
import {thumbnail} from '../../helpers/pictures';
import {DefaultImages} from '../../theme/constants';
import {RuvoImage} from '../../theme/RuvoImage';
import {RuvoColor} from '../../theme/theme';

interface Props {
  address?: string | null;
  size: number;
  /** Whose default picture stands in for one that is missing or fails to load. */
  of?: 'employer' | 'freelancer';
}

/** A user's picture in a list or header, requested at thumbnail size. */
export const Avatar = ({address, size, of = 'employer'}: Props) => (
  <RuvoImage
    uri={thumbnail(address)}
    fallbackImage={thumbnail(DefaultImages[`${of}DefaultScreenIcon`])}
    imgStyle={[styles.picture, {width: size, height: size}]}
  />
);

const styles = StyleSheet.create({
  picture: {borderRadius: 4, borderWidth: 1, borderColor: RuvoColor.GREY300},
});
