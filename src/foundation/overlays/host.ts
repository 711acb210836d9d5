import {createContext} from 'react';
import {makeLayers, type ActionSheetOptions, type ModalOptions, type SheetOptions, type TooltipOptions} from './layers';

export interface BottomSheet {
  /** While a sheet is open, its content and options are replaced. */
  open: (options: SheetOptions) => void;
  updateOptions: (options: Partial<SheetOptions>) => void;
  close: (value?: unknown) => void;
  isOpen: boolean;
}
export interface ModalService {
  /** While a modal is open, its content and options are replaced. */
  open: (options: ModalOptions) => void;
  close: () => void;
}

/** The overlay services of one `OverlayProvider`. */
export function makeHost() {
  const layers = makeLayers();
  const modal: ModalService = {open: (options) => layers.open('modal', options), close: () => layers.close('modal')};
  const sheet: Omit<BottomSheet, 'isOpen'> = {
    open: (options) => layers.open('sheet', options),
    updateOptions: (options) => layers.update('sheet', options),
    close: (value) => layers.close('sheet', value),
  };
  return {
    layers,
    sheet,
    modal,
    notice: {
      open: (options: SheetOptions) => layers.open('notice', options),
      close: () => layers.close('notice'),
    },
    tooltip: {show: (tooltip: TooltipOptions) => layers.open('tooltip', tooltip), hide: () => layers.close('tooltip')},
    actionSheet: {
      open: (options: ActionSheetOptions) => layers.open('actionSheet', options),
      /** Closes it without a choice: `onPress` is not called. */
      close: () => layers.close('actionSheet'),
    },
  };
}

export const HostContext = createContext<ReturnType<typeof makeHost> | undefined>(undefined);
export const BottomSheetContext = createContext<BottomSheet | undefined>(undefined);
