import {useEffect} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {useCountdown} from '@/foundation/helpers/useCountdown';
import {usePreventBack} from '@/foundation/overlays/BackHandler';
import {TestIDType} from '@/foundation/theme/constants';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {DeletedDrawing} from './DeletedDrawing';

/** Counts from 5 to 0 after the account was deleted, and signs out a second later. */
export function PostDeletion() {
  const dispatch = useAppDispatch();
  const {secondsLeft} = useCountdown(6);
  const shown = Math.max(0, secondsLeft - 1);
  usePreventBack(true);

  useEffect(() => {
    if (secondsLeft === 0) dispatch({type: workflowActions.LOGOUT});
  }, [secondsLeft, dispatch]);

  return (
    <View style={styles.screen}>
      <BackButtonHeader title="Delete Account" showBackButton={false} />
      <View style={styles.body}>
        <DeletedDrawing />
        <Text role="heading" style={TextStyle.BOLD_XLARGE}>
          Your account has been deleted
        </Text>
        <Text style={styles.text}>You will be redirected to login page in:</Text>
        <Text role="timer" style={styles.time}>
          <Text testID={TestIDType.Text + 'Time'}>{shown}</Text>
          <Text testID={TestIDType.Text + 'Second'}>{shown >= 2 ? ' Seconds' : ' Second'}</Text>
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  body: {...LoaderStyle, gap: 16, padding: 16},
  text: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400, textAlign: 'center'},
  time: {
    ...TextStyle.MEDIUM_XLARGE,
    minWidth: 140,
    padding: 12,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: RuvoColor.GREY_BACKGROUND,
    textAlign: 'center',
  },
});
