import {useEffect} from 'react';
import {Alert, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IconBadge} from '../controls/display/IconBadge';
import {Loader} from '../controls/status/Loader';
import {RuvoButton} from '../controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '../controls/buttons/RuvoOutlineButton';
import {TestIDType} from '../theme/constants';
import {bottomButtonViewStyle, CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '../theme/theme';
import {CrossButton} from './CrossButton';
import type {BottomSheet, ModalService} from './host';

/** A native alert with two buttons. */
export function showConfirmationAlert(
  title: string,
  message: string,
  onYes?: () => void,
  no = 'No',
  yes = 'Yes',
  onNo?: () => void,
) {
  Alert.alert(title, message, [
    {text: no, style: 'cancel', onPress: onNo},
    {text: yes, onPress: onYes},
  ]);
}

/** Confirming does not close the modal: `onConfirm` does, or replaces it through `withProgress`. */
export function showConfirmationModal(
  modal: ModalService,
  title: string,
  message: string,
  onConfirm: () => void,
  dismissable = true,
  showCloseButton = false,
  positionBottom = true,
) {
  modal.open({
    content: <ConfirmationModal title={title} message={message} onCancel={modal.close} onConfirm={onConfirm} />,
    dismissable,
    showCloseButton,
    positionBottom,
  });
}

interface ConfirmationProps {
  title: string;
  message: string;
  onCancel: () => void;
  onConfirm: () => void;
}

export function ConfirmationModal({title, message, onCancel, onConfirm}: ConfirmationProps) {
  const {bottom} = useSafeAreaInsets();
  return (
    <>
      <CrossButton onPress={onCancel} />
      <View style={[styles.panel, {paddingBottom: bottom}]}>
        <View style={styles.question}>
          <Text style={TextStyle.BOLD_XLARGE}>{title}</Text>
          <Text style={TextStyle.REGULAR_LARGE}>{message}</Text>
        </View>
        <View style={bottomButtonViewStyle}>
          <RuvoOutlineButton title="Cancel" onPress={onCancel} />
          <RuvoButton title="Confirm" onPress={onConfirm} />
        </View>
      </View>
    </>
  );
}

/** A confirmation in a bottom sheet, or a notice without `onConfirm`. `onConfirm` has to close the sheet. */
export function showConfirmationPopup(
  sheet: Pick<BottomSheet, 'open' | 'close'>,
  title: string,
  message: string,
  onConfirm?: () => void,
  confirmTitle = 'Confirm',
  height?: number,
) {
  const onCancel = () => sheet.close();
  const content = <ConfirmationPopup {...{title, message, onCancel, onConfirm, confirmTitle}} />;
  sheet.open({content, height: height || 300});
}

/** Asks, in a sheet above an editor's own, before the editor is closed without its changes. */
export function showDiscardPopup(nestedSheet: Pick<BottomSheet, 'open' | 'close'>, closeEditor: () => void) {
  function discard() {
    nestedSheet.close();
    closeEditor();
  }
  const message = 'You will lose all changes made. Are you sure you want to continue?';
  showConfirmationPopup(nestedSheet, 'Discard changes?', message, discard, 'Discard', 250);
}

type PopupProps = Omit<ConfirmationProps, 'onConfirm'> & {onConfirm?: () => void; confirmTitle: string};

function ConfirmationPopup({title, message, onCancel, onConfirm, confirmTitle}: PopupProps) {
  const {bottom} = useSafeAreaInsets();
  return (
    <View style={[CommonStyles.flex, {paddingBottom: bottom}]}>
      <View style={[CommonStyles.bottomSheetTopComponent, styles.popup]}>
        <Text style={TextStyle.BOLD_XLARGE} testID={TestIDType.Text + 'ConfirmTitle'}>
          {title}
        </Text>
        <Text style={TextStyle.REGULAR_LARGE} testID={TestIDType.Text + 'ConfirmMessage'}>
          {message}
        </Text>
      </View>
      <View style={bottomButtonViewStyle}>
        <RuvoOutlineButton title="Cancel" onPress={onCancel} testID={TestIDType.Action + 'ConfirmNo'} />
        {onConfirm && <RuvoButton title={confirmTitle} onPress={onConfirm} testID={TestIDType.Action + 'ConfirmYes'} />}
      </View>
    </View>
  );
}

/** A spinner over the screen until the caller closes the modal. `withProgress` does both around a request. */
export function showProgressModal(modal: ModalService, dismissable = false, showCloseButton = false) {
  modal.open({content: <ProgressModal />, dismissable, showCloseButton, appearsLate: true});
}

/** Shows a blocking spinner until the request settles, and returns its result. */
export async function withProgress<Answer>(modal: ModalService, request: Promise<Answer>) {
  showProgressModal(modal);
  try {
    return await request;
  } finally {
    modal.close();
  }
}

let progressModals = 0;

/** Whether a progress modal is on screen anywhere, its closing animation included. */
export const isProgressModalShown = () => progressModals > 0;

export function ProgressModal() {
  useEffect(() => {
    progressModals++;
    return () => void progressModals--;
  }, []);
  return <Loader size="large" style={styles.tile} />;
}

/** Sheet content for a success message. Open it with height 200 and without a close button. */
export const SuccessFailureAlert = ({title, subTitle}: {title?: string; subTitle?: string}) => (
  <View style={[LoaderStyle, styles.success]}>
    <IconBadge icon="check" />
    {!!title && (
      <Text style={styles.successTitle} testID={TestIDType.Text + 'AlertTitle'}>
        {title}
      </Text>
    )}
    {!!subTitle && (
      <Text style={styles.subTitle} testID={TestIDType.Text + 'AlertSubTitle'}>
        {subTitle}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: RuvoColor.WHITE,
  },
  question: {gap: 12, padding: 16, paddingTop: 24, paddingBottom: 24},
  popup: {gap: 12, paddingTop: 24},
  tile: {alignSelf: 'center', padding: 20, borderRadius: 12, backgroundColor: RuvoColor.WHITE},
  success: {paddingHorizontal: 16},
  successTitle: {...TextStyle.MEDIUM_LARGE, textAlign: 'center', marginTop: 16},
  subTitle: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center', marginTop: 8},
});
