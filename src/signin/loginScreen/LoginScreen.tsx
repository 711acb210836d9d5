/*
 * Shows three edition-specific slides above the two entry buttons, and on the first launch clears
 * any biometric log-in. The pager works in two passes: its container is measured first, then the
 * slides are rendered at exactly that size. Scrolling feeds the page number back to the dots.
 */
import {useEffect, useState} from 'react';
import {ScrollView, StyleSheet, Text, View, type LayoutRectangle} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {CirclePagerIndicator} from '@/foundation/controls/tabs/CirclePagerIndicator';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {navigate} from '@/foundation/platform/navigation';
import {getItem, setItem} from '@/foundation/platform/storage';
import {DefaultImages, isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {removeBiometricLogIn} from '../session/removeBiometricLogIn';

/**
 * Each pair is a title and a text. Titles serve as React keys and must stay unique within an
 * edition.
 */
const texts = isEmployer
  ? [
      ['Post a Job', 'Get Quotes from Freelancers within hours.'],
      ['Find Talent', 'Review quotes, discuss with Freelancers and shortlist the best talent.'],
      ['Make Payments', 'Review invoices and make payments on the fly.'],
    ]
  : [
      ['Flexible Platform', 'Choose from four Payment terms'],
      ['Payment Protection', 'Secure your transactions with Vaultra'],
      ['Lowest Transaction Fees', 'Get maximum value at minimum cost'],
    ];
/**
 * Matched to the texts by index, so both editions need their slides in this order and no more of
 * them than there are pictures.
 */
const pictures = [DefaultImages.postJob, DefaultImages.findAndHire, DefaultImages.manageAndPay];

/** The dots' bottom offset grows with the pager's height. */
function dotsFromBottom(height: number) {
  // A height of 400 gives step 10 and an offset of 20. At 520 the step reaches 13, and the offset
  // is 26 + 5 = 31. Below 40 it is 0.
  const step = Math.trunc(height / 40);
  return 2 * step + (step >= 13 ? 5 : 0);
}

/** iOS keeps keychain items when an app is deleted: a fresh install must not sign in with them. */
async function clearKeychainOnFirstLaunch() {
  // Any stored value ends the function here, so later launches keep the biometric log-in.
  if (await getItem('_alreadyLaunched')) return;
  setItem('_alreadyLaunched', 'true');
  await removeBiometricLogIn();
}

/** The welcome pager with the "Sign Up" and "Log In" buttons. */
export function LoginScreen() {
  // Rounded from offset / width: on a pager 400 wide, offset 150 gives 0 and 250 gives 1, so the
  // dot changes about halfway through a swipe.
  const [page, setPage] = useState(0);
  // Undefined until the first layout. Without it the slides have no size and the scroll offset has
  // no divisor, so the ScrollView waits; the dots use a bottom offset of 30 meanwhile. A later
  // layout, such as after a rotation, resizes the slides.
  const [area, setArea] = useState<LayoutRectangle>();

  // The void keeps the promise from being returned to React, which expects a cleanup function or
  // nothing.
  useEffect(() => void clearKeychainOnFirstLaunch(), []);

  return (
    <SafeAreaView style={styles.screen}>
      <RuvoImage uri={DefaultImages.logo} imgStyle={styles.logo} resizeMode="contain" />
      <Text style={styles.edition} testID={TestIDType.Text + 'AppLabel'}>
        For {isEmployer ? 'Employers' : 'Freelancers'}
      </Text>
      <View style={styles.pager} onLayout={({nativeEvent}) => setArea(nativeEvent.layout)}>
        {area && (
          <ScrollView
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={32}
            onScroll={({nativeEvent}) => setPage(Math.round(nativeEvent.contentOffset.x / area.width))}
            testID={TestIDType.View + 'Login'}
          >
            {texts.map(([title, text], i) => (
              <View key={title} style={[styles.slide, {width: area.width, height: area.height}]}>
                <RuvoImage uri={pictures[i]} imgStyle={styles.picture} resizeMode="contain" />
                <Text style={styles.title}>{title}</Text>
                <Text style={styles.text}>{text}</Text>
              </View>
            ))}
          </ScrollView>
        )}
        <CirclePagerIndicator
          circles={texts.length}
          page={page}
          style={[styles.dots, {bottom: area ? dotsFromBottom(area.height) : 30}]}
        />
      </View>
      <View style={styles.buttons}>
        <RuvoOutlineButton
          title="Sign Up"
          onPress={() => navigate('Registration')}
          marginEnd={8}
          testID={TestIDType.Action + 'SignUp'}
        />
        <RuvoButton
          title="Log In"
          onPress={() => navigate('LoginWithCred')}
          marginStart={8}
          testID={TestIDType.Action + 'Login'}
        />
      </View>
    </SafeAreaView>
  );
}

/**
 * The dots are positioned absolutely and lie over the slides, whose bottom padding of 64 keeps the
 * centred content above them. The picture may shrink below its 260 when the pager is low, which
 * leaves the title and text their room.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE, alignItems: 'center'},
  logo: {width: 180, height: 48, marginTop: 40},
  edition: {...TextStyle.MEDIUM_XLARGE, color: RuvoColor.GREY400, marginTop: 8},
  pager: {flex: 1, alignSelf: 'stretch'},
  slide: {justifyContent: 'center', alignItems: 'center', paddingHorizontal: 32, paddingBottom: 64},
  picture: {flexShrink: 1, width: '100%', height: 260, marginBottom: 32},
  title: {...TextStyle.SEMIBOLD_XXLARGE, textAlign: 'center'},
  text: {...TextStyle.REGULAR_LARGE, lineHeight: 24, color: RuvoColor.GREY400, textAlign: 'center', marginTop: 8},
  dots: {position: 'absolute'},
  buttons: {flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 16, width: '100%', maxWidth: 480},
});
