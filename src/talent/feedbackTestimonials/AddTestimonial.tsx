import {ScrollView, StyleSheet} from 'react-native';
import {AccountService} from '@/api/AccountService';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import type {ProfileTestimonial} from '@/api/records/freelancers';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {isIOS, TestIDType} from '@/foundation/theme/constants';

function checkReviewerName(name: string) {
  if (!name.trim()) return 'Reviewer name cannot be empty';
  if (name.trim().length < 4) return 'Please use atleast 4 characters';
  if (/[^a-z .,'-]/i.test(name)) return 'Please enter a valid reviewer name';
}

/** Sheet content that adds a testimonial, or updates the given one. Closes with `true` once it is saved. */
export function AddTestimonial({testimonialItem}: {testimonialItem?: ProfileTestimonial}) {
  const snackBar = useSnackBar();
  const form = useSheetForm({
    initialValues: {name: testimonialItem?.ReviewerName ?? '', message: testimonialItem?.TestimonialMessage ?? ''},
    checks: {name: checkReviewerName, message: (text) => !text.trim() && 'Testimonial cannot be empty'},
    send({name, message}) {
      const texts = {ReviewerName: name.trim(), TestimonialMessage: message.trim()};
      return testimonialItem
        ? AccountService.updateTestimonial({...texts, ID: testimonialItem.TestimonialId})
        : AccountService.addTestimonial(texts);
    },
    onFailure: () => snackBar.show({message: 'Something went wrong. Please try again'}),
  });

  return (
    <SheetFrame
      title="Add Testimonial"
      actions={
        <SheetFormButtons
          form={form}
          title={testimonialItem ? 'Update' : 'Add'}
          testID={TestIDType.Action + 'AddUpdate'}
          cancelTestID={TestIDType.Action + 'Cancel'}
        />
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <RuvoLabelTextInput
          {...form.field('name')}
          label="Reviewer Name"
          marginTop={4}
          placeholder="Enter Name"
          maxLength={50}
          keyboardType={isIOS ? 'ascii-capable' : 'visible-password'}
          testID={TestIDType.TextInput + 'Name'}
        />
        <RuvoLabelTextInput
          {...form.field('message')}
          label="Testimonial"
          placeholder="Enter Testimonial"
          multiline
          numberOfLines={7}
          textAlignVertical="top"
          maxLength={1000}
          testID={TestIDType.TextInput + 'Testimonial'}
        />
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({page: {paddingHorizontal: 16, paddingBottom: 16}});
