/*
 * Shows the crash screen directly, with and without a way out, and lets a real crash happen inside
 * a sheet and a modal once their buttons are pressed.
 */
import {CrashView} from '@/foundation/controls/status/ErrorBoundary';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import type {Entry} from '../../App';

const nothing = () => {};

/**
 * Throws while rendering, not in the press handler, because React error boundaries catch only the
 * former. The never return type still lets it be used as a component.
 */
function Crash(): never {
  throw new Error('The gallery crashes on purpose');
}

function OpenSheet() {
  const sheet = useBottomSheet();
  return <RuvoOutlineButton title="Open sheet" onPress={() => sheet.open({content: <Crash />, dynamicHeight: true})} />;
}

function OpenModal() {
  const modal = useModal();
  return <RuvoOutlineButton title="Open modal" onPress={() => modal.open({content: <Crash />})} />;
}

export default [
  {
    name: 'ErrorBoundary',
    states: {
      'a screen': <CrashView exit={{title: 'Go back', onPress: nothing}} onRetry={nothing} />,
      'the whole app': <CrashView onRetry={nothing} />,
      'a sheet': <OpenSheet />,
      'a modal': <OpenModal />,
    },
  },
] satisfies Entry[];
