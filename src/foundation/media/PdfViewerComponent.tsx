import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Loader} from '../controls/status/Loader';
import {errorFacts, Sentry} from '../platform/crashReports';
import {PdfView} from '../platform/PdfView';
import {useSnackBar} from '../overlays/SnackBar';
import {LoaderStyle, RuvoColor} from '../theme/theme';

/** The pages of a downloaded PDF. Fills its parent. */
export const PdfViewerComponent = ({pdfUrl}: {pdfUrl: string}) => <Viewer key={pdfUrl} pdfUrl={pdfUrl} />;

function Viewer({pdfUrl}: {pdfUrl: string}) {
  const snackBar = useSnackBar();
  const {bottom} = useSafeAreaInsets();
  const [state, setState] = useState<'opening' | 'open' | 'failed'>('opening');

  function fail(error: unknown) {
    const [shown, reported] =
      state === 'open'
        ? ['Failed to show pdf at index', 'Failed to show pdf']
        : ['Failed to get pdf page count', 'Failed to get pdf page count'];
    setState((before) => (before === 'open' ? before : 'failed'));
    snackBar.show({message: shown});
    Sentry.captureEvent({message: reported, fingerprint: ['RuvoPdfViewer'], extra: {error: errorFacts(error)}});
  }

  return (
    <View style={[styles.viewer, {paddingBottom: bottom + 20}]}>
      <PdfView uri={pdfUrl} onPageCount={() => setState('open')} onError={fail} />
      {state === 'opening' && <Loader size="large" style={styles.loader} />}
    </View>
  );
}

const styles = StyleSheet.create({
  viewer: {flex: 1, paddingTop: 24, backgroundColor: RuvoColor.WHITE},
  loader: {...StyleSheet.absoluteFill, ...LoaderStyle, pointerEvents: 'none'},
});
