/*
 * Frames the details of one item over its parent: a white panel that slides in from the right,
 * with a header of titles and actions above the caller's content. The caller decides through its
 * props which controls appear and loads the content itself; OverlayLoader is a spinner it can show
 * meanwhile. Both build their test IDs from a name prefix.
 */
import type {PropsWithChildren} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Loader} from '@/foundation/controls/status/Loader';
import {slideFromRight} from '@/foundation/overlays/motion';
import {AnimatedView} from '@/foundation/platform/AnimatedView';
import {TestIDType, windowWidth} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FavoriteIcon} from '../favorites/FavoriteIcon';
import {ProfileWhatsappIcon} from './ProfileWhatsappIcon';

interface Props {
  /** The test ID prefix: "SR" gives "ActionSRBack", "TextSRScreenName" and "TextSRName". */
  name: string;
  /**
   * Without a RuvoId the WhatsApp icon is left out, whatever showsWhatsApp says.
   */
  freelancer: {RuvoId?: number; ScreenName: string};
  subtitle: string;
  /**
   * Without it there is no back button.
   */
  onBack?: () => void;
  /** The heart works only inside the profile sheet. */
  showsHeart: boolean;
  showsWhatsApp?: boolean;
}

/** The frame of a service's or a portfolio piece's details, which slides over its parent. */
export function DetailsOverlay({
  name,
  freelancer: {RuvoId, ScreenName},
  subtitle,
  onBack,
  showsHeart,
  showsWhatsApp,
  children,
}: PropsWithChildren<Props>) {
  // The panel reaches the bottom edge of its parent, so this inset keeps the content clear of the
  // system area there.
  const {bottom} = useSafeAreaInsets();
  // The arrow around onBack keeps the press event from reaching it. RuvoId is turned into a
  // boolean because a bare 0 would be rendered as text outside a Text, which React Native rejects.
  return (
    <AnimatedView style={[styles.overlay, {paddingBottom: bottom}, sliding]}>
      <View style={styles.header}>
        {onBack && (
          <Pressable
            role="button"
            aria-label="Back"
            onPress={() => onBack()}
            style={CommonStyles.touchTarget}
            testID={`${TestIDType.Action}${name}Back`}
          >
            <RuvoIcon name="chevron-left" size={20} color={RuvoColor.PRIMARY} />
          </Pressable>
        )}
        <View style={styles.titles}>
          <Text
            role="heading"
            numberOfLines={2}
            style={TextStyle.BOLD_XLARGE}
            testID={`${TestIDType.Text}${name}ScreenName`}
          >
            {ScreenName}
          </Text>
          <Text numberOfLines={2} style={styles.subtitle} testID={`${TestIDType.Text}${name}Name`}>
            {subtitle}
          </Text>
        </View>
        <View style={styles.actions}>
          {showsHeart && <FavoriteIcon ScreenName={ScreenName} />}
          {showsWhatsApp && !!RuvoId && <ProfileWhatsappIcon freelancer={{RuvoId, ScreenName}} />}
        </View>
      </View>
      {children}
    </AnimatedView>
  );
}

export const OverlayLoader = ({name}: {name: string}) => (
  <View style={LoaderStyle} testID={`${TestIDType.View}${name}Loader`}>
    <Loader size="large" />
  </View>
);

/**
 * Built once for the module, so each render passes the same animation object.
 */
const sliding = slideFromRight(windowWidth);

/**
 * The titles take the width that the back button and the icons leave, so a long name wraps instead
 * of pushing the icons out.
 */
const styles = StyleSheet.create({
  overlay: {...StyleSheet.absoluteFill, backgroundColor: RuvoColor.WHITE},
  header: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, backgroundColor: RuvoColor.GREY100},
  titles: {flex: 1, gap: 4},
  subtitle: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  actions: {flexDirection: 'row', gap: 24},
});
