import type {ComponentProps} from 'react';
import {StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {RuvoColor} from '@/foundation/theme/theme';
import {AuthenticatedWebView} from '@/shell/screens/AuthenticatedWebView';

/** A setting that exists only on the web site. */
export const SitePage = ({title, ...page}: {title: string} & ComponentProps<typeof AuthenticatedWebView>) => (
  <SafeAreaView edges={['bottom']} style={styles.screen}>
    <BackButtonHeader title={title} />
    <AuthenticatedWebView {...page} />
  </SafeAreaView>
);

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: RuvoColor.WHITE}});
