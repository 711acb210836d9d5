/*
 * Lists a freelancer's testimonials with buttons to update or delete each one, above a fixed
 * button that adds another. The component is layout alone: `useTestimonials` loads the pages,
 * opens the form and asks before a removal. After a successful change the hook reloads the list,
 * so nothing is edited in place here.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {ProfileTestimonial} from '@/api/records/freelancers';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {bottomButtonViewStyle, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {TestimonialSkeleton} from './skeletons';
import {useTestimonials} from './useTestimonials';

/** The testimonials that a freelancer has entered for their profile. */
export function Testimonials() {
  // Added to the button bar's own padding of 9 so that the button clears the system area at the
  // bottom: an inset of 34 gives 43.
  const {bottom} = useSafeAreaInsets();
  // `openForm` serves two purposes. Called with a row's item it edits that testimonial, and called
  // with no argument, as the button at the bottom does, it adds a new one.
  const {listProps, openForm, confirmRemoval} = useTestimonials();

  if (listProps.isLoading) return <TestimonialSkeleton />;
  return (
    <>
      <Text style={styles.intro}>Add a testimonial to enhance your reputation!</Text>
      <RuvoFlatList
        {...listProps}
        renderItem={({item}) => (
          <TestimonialRow
            item={item}
            onUpdateTestimonial={() => openForm(item)}
            onDeleteTestimonial={() => confirmRemoval(item)}
          />
        )}
      />
      <View style={[bottomButtonViewStyle, {paddingBottom: bottom + 9}]}>
        <RuvoButton title="Add Testimonial" onPress={() => openForm()} testID={TestIDType.Action + 'Add'} />
      </View>
    </>
  );
}

interface RowProps {
  item: ProfileTestimonial;
  onUpdateTestimonial: () => void;
  onDeleteTestimonial: () => void;
}

/**
 * The callbacks arrive already bound to the item, so the row passes them on without knowing the
 * testimonial's ID.
 */
const TestimonialRow = ({item, onUpdateTestimonial, onDeleteTestimonial}: RowProps) => (
  <View style={styles.row}>
    <Text style={styles.message}>{item.TestimonialMessage}</Text>
    <View style={styles.footer}>
      <Text style={styles.reviewer}>- {item.ReviewerName}</Text>
      <RowButton icon="edit" name="Update" onPress={onUpdateTestimonial} />
      <RowButton icon="delete-outline" name="Delete" onPress={onDeleteTestimonial} />
    </View>
  </View>
);

/**
 * `name` feeds both the spoken label and the test ID: "Update" gives "Update testimonial" and
 * `ActionUpdate`. The icon has no text beside it, so without the label a screen reader could not
 * tell the two buttons apart.
 */
const RowButton = ({icon, name, onPress}: {icon: IconName; name: string; onPress: () => void}) => (
  <Pressable
    role="button"
    aria-label={`${name} testimonial`}
    onPress={onPress}
    style={CommonStyles.touchTarget}
    testID={TestIDType.Action + name}
  >
    <RuvoIcon name={icon} size={20} color={RuvoColor.PRIMARY} />
  </Pressable>
);

/**
 * Shared by the intro and the rows, so that the lines between them look the same.
 */
const divider = {borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200};

const styles = StyleSheet.create({
  intro: {...TextStyle.REGULAR_MEDIUM, ...divider, color: RuvoColor.GREY400, padding: 16},
  row: {...divider, gap: 12, padding: 16},
  message: {...TextStyle.REGULAR_LARGE, lineHeight: 22},
  footer: {flexDirection: 'row', alignItems: 'center', gap: 24},
  reviewer: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, flex: 1},
});
