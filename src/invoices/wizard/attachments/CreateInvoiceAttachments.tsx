import {useRef, useState} from 'react';
import {Keyboard, Text, View, type ScrollView} from 'react-native';
import {DollarInputView} from '@/foundation/controls/fields/DollarInputView';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {useForm} from '@/foundation/controls/forms/useForm';
import {ErrorCodeFileSizeNotFound, type PickResult} from '@/foundation/media/pickFiles';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {ALL_CATEGORIES} from '@/foundation/tables/categories';
import {isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {AttachFiles} from '@/widgets/uploads/AttachFiles';
import {useCreateInvoice} from '../CreateInvoiceProvider';
import {InvoiceStep} from '../frame/InvoiceStep';
import {stepStyles} from '../frame/stepStyles';
import {discountError} from '../invoiceFigures';
import {useMilestoneMatch} from './useMilestoneMatch';

/** Without "Any Category". */
const categories = ALL_CATEGORIES.slice(1);

/** Discount, notes, files and category. */
export function CreateInvoiceAttachments({route}: ScreenProps<'CreateInvoiceAttachments'>) {
  const {draft, update, uploads} = useCreateInvoice();
  const snackBar = useSnackBar();
  const scroll = useRef<ScrollView>(null);
  const [discountMessage, setDiscountMessage] = useState('');
  const [lacksCategory, setLacksCategory] = useState(false);
  const goOn = useMilestoneMatch(route.key);

  const {submit, isSubmitting} = useForm({
    values: {},
    submit() {
      Keyboard.dismiss();
      const message = draft.discount && discountError(draft);
      setDiscountMessage(message);
      if (message) return scroll.current?.scrollTo({y: 0});
      if (draft.selectedCategory) return goOn();
      setLacksCategory(true);
      // The message has to be laid out first.
      setTimeout(() => scroll.current?.scrollToEnd(), 200);
    },
  });

  function attach({files = [], errorCode}: PickResult) {
    const {withoutSize, tooLarge} = uploads.add(files.slice(0, 1));
    if (withoutSize.length || errorCode === ErrorCodeFileSizeNotFound)
      snackBar.show({message: 'Unsupported File Format'});
    else if (tooLarge.length) snackBar.show({message: 'The attached files exceed the 10MB limit.'});
  }

  return (
    <InvoiceStep
      step={3}
      ref={scroll}
      button={
        <RuvoLoadingButton
          title="Continue"
          disabled={uploads.isUploading}
          isLoading={isSubmitting}
          onPress={submit}
          testID={TestIDType.Action + 'Continue'}
        />
      }
    >
      {isFreelancer && (
        <View style={stepStyles.group}>
          <Text style={stepStyles.heading}>Discount</Text>
          <DollarInputView
            aria-label="Discount"
            // Locked once the discount has been checked and the preview is about to open.
            editable={!isSubmitting}
            value={draft.discount}
            onChangeText={(discount) => update({discount})}
            errorMsg={discountMessage}
            setErrorMsg={setDiscountMessage}
            testID={TestIDType.TextInput + 'Discount'}
          />
        </View>
      )}
      <View style={stepStyles.group}>
        <Text style={stepStyles.heading}>Notes</Text>
        <RuvoTextInput
          aria-label="Notes"
          placeholder="Add notes...."
          multiline
          numberOfLines={5}
          textAlignVertical="top"
          maxLength={5000}
          value={draft.notes}
          onChangeText={(notes) => update({notes})}
          testID={TestIDType.TextInput + 'Notes'}
        />
      </View>
      <View style={stepStyles.group}>
        <Text style={stepStyles.heading}>Attachments</Text>
        <AttachFiles uploads={uploads} disabled={isSubmitting} onPicked={attach} />
      </View>
      <View style={stepStyles.group}>
        <Text style={stepStyles.heading}>What kind of job is this?</Text>
        <Text style={stepStyles.note}>
          The statistics from this invoice (earnings, feedback, etc.) will show on your services in this category.
        </Text>
        <DropDownPicker
          aria-label="Category"
          placeholder="Choose a category"
          data={categories}
          labelField="Key"
          valueField="Value"
          defaultValue={draft.selectedCategory}
          dropdownPosition="top"
          onChange={(selectedCategory) => update({selectedCategory})}
          errorMsg={lacksCategory && !draft.selectedCategory ? 'Please choose a category' : ''}
          testID={TestIDType.Action + 'Category'}
        />
      </View>
    </InvoiceStep>
  );
}
