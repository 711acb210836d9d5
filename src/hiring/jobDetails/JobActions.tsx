import {StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {navigate} from '@/foundation/platform/navigation';
import {isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {bottomButtonViewStyle, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

export interface JobActionsProps {
  /** The employer's account was deleted: a notice replaces the buttons. */
  CompanyDeleted?: boolean;
  showButtons?: boolean;
  showSecondaryButton?: boolean;
  secondaryText?: string;
  secondaryButtonColor?: string;
  onPressSecondary?: () => void;
  showPrimaryButton?: boolean;
  primaryText?: string;
  onPressPrimary?: () => void;
  disabled?: boolean;
  loading?: boolean;
  /** False: the primary button turns grey, and freelancers can ask why. */
  canApplyToJob?: boolean;
  onPressCannotApply?: () => void;
  IsAccountLocked?: boolean;
  jobApplicationStatus?: string;
}

/** The bottom bar of job details. */
export function JobActions({
  CompanyDeleted,
  showButtons = true,
  showSecondaryButton = true,
  secondaryText,
  secondaryButtonColor = RuvoColor.PRIMARY,
  onPressSecondary,
  showPrimaryButton = true,
  primaryText,
  onPressPrimary,
  disabled = false,
  loading = false,
  canApplyToJob = true,
  onPressCannotApply,
  IsAccountLocked = false,
  jobApplicationStatus = '',
}: JobActionsProps) {
  const {bottom} = useSafeAreaInsets();
  if (!CompanyDeleted && !showButtons) return null;
  const isGrey = !canApplyToJob && !IsAccountLocked;
  return (
    <View style={[styles.bar, {paddingBottom: 9 + bottom}]}>
      {CompanyDeleted ? (
        <Text style={styles.deleted}>This Employer does not exist on Ruvo anymore.</Text>
      ) : (
        <>
          {IsAccountLocked && (
            <Text style={styles.locked}>
              Account locked. Please
              <Text
                role="link"
                onPress={() => navigate('ContactUs')}
                style={styles.linkColor}
                testID={TestIDType.Action + 'JDSupport'}
              >
                {' '}
                Contact Support
              </Text>
            </Text>
          )}
          {isFreelancer && !!jobApplicationStatus && (
            <Text style={styles.status} testID={TestIDType.Text + 'JDStatus'}>
              {jobApplicationStatus}
            </Text>
          )}
          {isFreelancer && !canApplyToJob && (
            <Text role="button" onPress={onPressCannotApply} style={styles.why} testID={TestIDType.Action + 'JDWhy'}>
              Why can&apos;t I apply?
            </Text>
          )}
          <View style={[CommonStyles.row, styles.buttons]}>
            {showSecondaryButton && (
              <RuvoOutlineButton
                title={secondaryText}
                height={48}
                buttonColor={secondaryButtonColor}
                onPress={onPressSecondary}
                testID={TestIDType.Action + 'JDSecondary'}
              />
            )}
            {showPrimaryButton && (
              <RuvoLoadingButton
                title={primaryText}
                height={48}
                buttonColor={isGrey ? RuvoColor.GREY300 : RuvoColor.PRIMARY}
                activeOpacity={canApplyToJob ? undefined : 1}
                disabled={disabled}
                isLoading={loading}
                onPress={onPressPrimary}
                testID={TestIDType.Action + 'JDPrimary'}
              />
            )}
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {...bottomButtonViewStyle, flexDirection: 'column', gap: 10},
  buttons: {gap: 8},
  deleted: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.MILD_RED, textAlign: 'center', paddingVertical: 12},
  locked: {...TextStyle.REGULAR_MEDIUM, textAlign: 'center'},
  linkColor: {color: RuvoColor.PRIMARY},
  status: {
    ...TextStyle.MEDIUM_MEDIUM,
    color: RuvoColor.TILE_GREEN,
    textAlign: 'center',
    padding: 10,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: RuvoColor.PALE_GREEN,
  },
  why: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY, textAlign: 'center', paddingVertical: 4},
});
