import {StyleSheet, Text, View} from 'react-native';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {transformCloudinaryImg} from '@/foundation/helpers/pictures';
import {DefaultImages, TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';
import type {PreparedTxnDetails} from './txnDetails';

const thumbnail = (url: string) => transformCloudinaryImg(url, ['w_96', 'h_96', 'f_auto', 'dpr_2']);

export function TxnDetailsHeader({title, txnDetails}: {title: string; txnDetails: PreparedTxnDetails}) {
  const {PayeeName, PayeeEmail, PayeeThumbnail} = txnDetails;
  const defaultPicture = thumbnail(DefaultImages.employerDefaultScreenIcon);
  return (
    <>
      <View style={styles.row}>
        <IconBadge icon="check" />
        <View style={styles.lines}>
          <Text role="heading" style={textStyles.heading} testID={TestIDType.Text + 'TxnTitle'}>
            {title}
          </Text>
          <Text style={textStyles.note} testID={TestIDType.Text + 'TxnReceiptTitle'}>
            We sent a copy of your receipt to {PayeeEmail}
          </Text>
        </View>
      </View>
      <View style={[styles.row, styles.payee]}>
        <RuvoImage
          uri={PayeeThumbnail ? thumbnail(PayeeThumbnail) : defaultPicture}
          placeholder={{uri: defaultPicture}}
          imgStyle={styles.picture}
        />
        <View style={styles.lines}>
          <Text numberOfLines={1} style={TextStyle.MEDIUM_LARGE} testID={TestIDType.Text + 'TxnPayee'}>
            {PayeeName}
          </Text>
          <Text numberOfLines={2} style={textStyles.note} testID={TestIDType.Text + 'TxnPayeeEmail'}>
            {PayeeEmail}
          </Text>
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  lines: {flex: 1, gap: 2},
  payee: {paddingTop: 16, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
  // Centred under the badge, so that the two blocks of text stand in line.
  picture: {width: 48, height: 48, marginHorizontal: 4, borderRadius: 24},
});
