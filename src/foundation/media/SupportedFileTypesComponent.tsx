import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {CommonStyles, RuvoColor, TextStyle} from '../theme/theme';

const kinds = {
  Documents:
    'EPS, PSD, QXD, TIF, TIFF, PPT, DOC, TXT, XLS, MDB, MDE, HTM, HTML, PDF, ZIP, DOCX, PPTX, XLSX, PPS, PPSX, SXC, ODS, SXI, SXW, ODT, PS, ODP, RTF, XOD, CSV, RAR, ACCDB, XML, XLSM, 7Z',
  'Audio/Video': 'MP3, WAV, AVI, MOV, MPE, MPEG, MPG, SWF, FLV, WMV, MP4',
  Images: 'BMP, GIF, JPEG, JPG, PNG, WEBP',
};

/** Sheet content that lists the file types that can be attached. */
export const SupportedFileTypesComponent = () => (
  <ScrollView style={CommonStyles.flex} contentContainerStyle={styles.list}>
    <Text style={TextStyle.BOLD_XLARGE}>Supported File Types</Text>
    {Object.entries(kinds).map(([kind, extensions]) => (
      <View key={kind} style={styles.kind}>
        <Text style={TextStyle.MEDIUM_LARGE}>{kind}</Text>
        <Text style={styles.extensions}>{extensions}</Text>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: {padding: 16, paddingTop: 24, gap: 16},
  kind: {gap: 4},
  extensions: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
