import {View} from 'react-native';
import {BackButtonHeader} from '../controls/headers/BackButtonHeader';
import {CommonStyles} from '../theme/theme';
import {PdfViewerComponent} from './PdfViewerComponent';

interface Props {
  route: {params: {title: string; pdfUrl: string}};
}

/** The screen that shows a downloaded PDF. */
export const PdfViewer = ({route: {params}}: Props) => (
  <View style={CommonStyles.flex}>
    <BackButtonHeader title={params.title} />
    <PdfViewerComponent pdfUrl={params.pdfUrl} />
  </View>
);
