import {useState} from 'react';
import {Text, View} from 'react-native';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {OverlayProvider, useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {modalContainerStyle} from '@/foundation/overlays/ModalLayer';
import type {ModalOptions, SheetOptions} from '@/foundation/overlays/layers';
import {useSnackBar, type SnackBarOptions} from '@/foundation/overlays/SnackBar';
import {useTooltip} from '@/foundation/overlays/Tooltip';
import {TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

function OpenSheet({title = 'Open', ...options}: Partial<SheetOptions> & {title?: string}) {
  const sheet = useBottomSheet();
  const [result, setResult] = useState('');
  const onClose = (value?: string) => setResult(value ?? 'closed');
  return (
    <>
      <RuvoOutlineButton
        title={title}
        onPress={() => sheet.open({content: <Content />, height: 300, onClose, ...options})}
      />
      {!!result && <Text>{result}</Text>}
    </>
  );
}

/** Opens a nested sheet and returns its result. */
function Content() {
  const sheet = useBottomSheet();
  return (
    <View style={{padding: 16, gap: 12}}>
      <Text style={TextStyle.BOLD_XLARGE}>Choose a city</Text>
      <RuvoOutlineButton title="Lisbon" onPress={() => sheet.close('Lisbon')} />
      <OverlayProvider>
        <OpenSheet title="Another sheet above" height={200} />
        <ShowModal />
        <ShowSnackBar message="The sheet's own snack bar" />
      </OverlayProvider>
    </View>
  );
}

function ShowModal(options: Partial<ModalOptions>) {
  const modal = useModal();
  const content = (
    <View style={[modalContainerStyle, {padding: 24, gap: 12}]}>
      <Text style={TextStyle.BOLD_XLARGE}>Brand design</Text>
      <Text style={TextStyle.REGULAR_LARGE}>Logo, colours and type for a small company.</Text>
      <RuvoOutlineButton title="Done" onPress={modal.close} />
    </View>
  );
  return <RuvoOutlineButton title="Open modal" onPress={() => modal.open({content, ...options})} />;
}

function ShowSnackBar(options: SnackBarOptions) {
  const snackBar = useSnackBar();
  return <RuvoOutlineButton title="Show snack bar" onPress={() => snackBar.show(options)} />;
}

function ShowTooltip({x}: {x: number}) {
  const tooltip = useTooltip();
  const content = 'Paid when you approve the work';
  return <RuvoOutlineButton title="Show tooltip" onPress={() => tooltip.show({content, x, y: 400})} />;
}

const long =
  'Your message was not sent, because the connection was lost. It is still there: send it again when you are online.';

export default [
  {
    name: 'useBottomSheet',
    states: {
      normal: <OpenSheet />,
      'as high as its content, without a cross': <OpenSheet dynamicHeight hideCrossButton />,
      'full height': <OpenSheet height={undefined} />,
      'closes only by a choice': <OpenSheet closeOnPressMask={false} />,
    },
  },
  {
    name: 'useModal',
    states: {
      normal: <ShowModal />,
      'at the bottom, without a cross': <ShowModal positionBottom showCloseButton={false} />,
      'closes only by its button': <ShowModal dismissable={false} showCloseButton={false} />,
    },
  },
  {
    name: 'useSnackBar',
    states: {
      normal: <ShowSnackBar message="Invoice is downloading" />,
      'long text, at the top': <ShowSnackBar message={long} position="top" />,
      'without an action': <ShowSnackBar message="Character limit reached" action={false} />,
    },
  },
  {name: 'useTooltip', states: {normal: <ShowTooltip x={60} />, 'at the right edge': <ShowTooltip x={330} />}},
] satisfies Entry[];
