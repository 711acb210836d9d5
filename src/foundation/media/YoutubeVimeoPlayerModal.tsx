import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Loader} from '../controls/status/Loader';
import {Sentry} from '../platform/crashReports';
import {settings} from '../platform/settings';
import {WebView} from '../platform/WebView';
import {isIOS} from '../theme/constants';
import {CommonStyles, LoaderStyle, RuvoColor} from '../theme/theme';

const hosts = String.raw`(?:(?:m\.|www\.)?youtube\.com|youtube-nocookie\.com|youtube\.googleapis\.com)`;
const markers = String.raw`(?:v/|v=|vi=|vi/|e/|embed/|shorts/|user/.*/u/\d+/)`;
const youtubeId = new RegExp(String.raw`(?:${hosts}.*${markers}|youtu\.be/)([\w-]+)`, 'i');

/** The id comes early in any real link, and the patterns take cubic time over a crafted one. */
const SEARCHED_LENGTH = 500;

/** The player URL for a profile's video link. */
export function findPlayer(url: string) {
  const start = url.slice(0, SEARCHED_LENGTH);
  if (url.includes('vimeo')) {
    const videoId = /com\/\D*(\d+)/.exec(start)?.[1];
    return {videoId, player: `https://player.vimeo.com/video/${videoId ?? ''}`};
  }
  const videoId = youtubeId.exec(start)?.[1];
  return {videoId, player: `https://www.youtube.com/embed/${videoId ?? ''}?playsinline=1&fs=${isIOS ? 1 : 0}`};
}

/** Plays a freelancer's video in a modal. Full screen works on iPhones only. */
export function YoutubeVimeoPlayerModal({url}: {url: string}) {
  const [isLoading, setIsLoading] = useState(true);
  const {videoId, player} = findPlayer(url);
  useEffect(() => {
    if (!videoId) Sentry.captureEvent({message: 'Video Id Not Found', extra: {url, videoId}});
  }, [url, videoId]);

  return (
    <View style={[styles.player, {height: url.includes('vimeo') ? 220 : 250}]}>
      <WebView
        // YouTube refuses to play without a Referer.
        source={{uri: player, headers: {Referer: `${settings.BASE}/`}}}
        allowsInlineMediaPlayback
        onLoadEnd={() => setIsLoading(false)}
        style={CommonStyles.flex}
      />
      {isLoading && <Loader size="large" style={styles.loader} />}
    </View>
  );
}

const styles = StyleSheet.create({
  player: {alignSelf: 'stretch', backgroundColor: RuvoColor.WHITE},
  loader: {...StyleSheet.absoluteFill, ...LoaderStyle, pointerEvents: 'none'},
});
