/*
 * Lists the states of two loading buttons as plain data, with a ready-made element under each
 * label. The elements are built once, when the module loads, and get no press handler, so the
 * states differ only in their props and none leads to another.
 */
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineLoadingButton} from '@/foundation/controls/buttons/RuvoOutlineLoadingButton';
import {RuvoColor} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

/**
 * The satisfies check holds the list to the shape of Entry yet keeps its narrower literal type.
 */
export default [
  {
    name: 'RuvoLoadingButton',
    states: {
      normal: <RuvoLoadingButton title="Log in" />,
      'with icon': <RuvoLoadingButton icon="whatsapp" title="Connect" buttonColor={RuvoColor.TILE_GREEN} />,
      loading: <RuvoLoadingButton title="Log in" isLoading />,
      'loading with its content': (
        <RuvoLoadingButton title="Uploading" icon="upload" isLoading showContentWhenLoading />
      ),
      'loading and disabled': <RuvoLoadingButton title="Log in" isLoading disabled />,
    },
  },
  {
    name: 'RuvoOutlineLoadingButton',
    states: {
      normal: <RuvoOutlineLoadingButton title="Save note" />,
      loading: <RuvoOutlineLoadingButton title="Save note" isLoading />,
      'loading with its content': <RuvoOutlineLoadingButton title="Saving" isLoading showContentWhenLoading />,
    },
  },
] satisfies Entry[];
