import {View, type ViewProps} from 'react-native';
import type {TouchThrough as Native} from './TouchThrough';

// Interactive elements are the focusable ones.
const rule = `
  [data-touchthrough], [data-touchthrough] * { pointer-events: none !important }
  [data-touchthrough] :is([tabindex="0"], a, button, input, textarea, [tabindex="0"] *) { pointer-events: auto !important }
`;

export const TouchThrough: typeof Native = (props) => (
  <>
    <style href="touch-through" precedence="default">
      {rule}
    </style>
    <View {...({...props, dataSet: {touchthrough: ''}} as ViewProps)} />
  </>
);
