/*
 * Offers a link that opens a bottom sheet with the numbered steps of a wire transfer. The link
 * owns the sheet and passes its `close` to the content, so the button inside can dismiss it.
 */
import {StyleSheet, Text, View} from 'react-native';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SplitBoldText} from '@/foundation/controls/display/SplitBoldText';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {SheetBody} from './SheetBody';

/**
 * Shown in this order and numbered by position. The `**` marks are read by `SplitBoldText`, which
 * sets the part between them in the bold style. Each text is also its React key, so no two may be
 * equal.
 */
const steps = [
  'Reach out to your bank with transfer details',
  'Your bank transfers funds to our bank',
  'We verify the money sent by you by validating the **Reference ID** mentioned by you',
  'Funds received by Ruvo will be added to your **Cash Account** and applied as specified',
];

/**
 * `SheetBody` scrolls the steps and keeps the Close button below them, so the button stays in
 * reach if large text outgrows the sheet.
 */
const WireTransferKnowMore = ({close}: {close: () => void}) => (
  <SheetBody
    actions={<RuvoOutlineButton title="Close" onPress={close} testID={TestIDType.Action + 'WTClose'} />}
    testID={TestIDType.List + 'WireTransfer'}
  >
    <Text role="heading" style={TextStyle.BOLD_XLARGE}>
      What happens next?
    </Text>
    <Text style={TextStyle.REGULAR_MEDIUM}>Adding Funds via Transfer requires the following process.</Text>
    {steps.map((step, index) => (
      <View key={step} style={styles.step}>
        <View style={styles.ring}>
          <Text style={styles.number}>{index + 1}</Text>
        </View>
        <SplitBoldText text={step} normalTextStyle={styles.text} boldTextStyle={TextStyle.MEDIUM_MEDIUM} />
      </View>
    ))}
  </SheetBody>
);

/** Opens the sheet that explains how paying by transfer works. */
export function WireTransferLink({title}: {title: string}) {
  // The sheet comes from the overlay hook, so this link has to be rendered where that hook works.
  const sheet = useBottomSheet();
  const openWireTransferPopup = () => sheet.open({height: 440, content: <WireTransferKnowMore close={sheet.close} />});
  return <TextLink size="medium" title={title} icon="question" onPress={openWireTransferPopup} name="KnowMore" />;
}

/**
 * The radius is half of the 32 point side, which makes the ring a circle.
 */
const styles = StyleSheet.create({
  step: {flexDirection: 'row', alignItems: 'center', gap: 12},
  ring: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: RuvoColor.PRIMARY,
  },
  number: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY},
  text: {...TextStyle.REGULAR_MEDIUM, flex: 1},
});
