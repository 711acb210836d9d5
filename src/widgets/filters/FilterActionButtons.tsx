import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';

interface Props {
  onApply?: () => void;
  onClear?: () => void;
}

/** The `actions` of a filter sheet. The callbacks have to close the sheet. */
export const FilterActionButtons = ({onApply, onClear}: Props) => (
  <>
    <RuvoButton title="Apply Filters" flex={2.5} onPress={onApply} testID={TestIDType.Action + 'Apply'} />
    <RuvoButton
      title="Clear"
      flex={1}
      buttonColor={RuvoColor.WHITE}
      titleColor={RuvoColor.PRIMARY}
      onPress={onClear}
      testID={TestIDType.Action + 'Clear'}
    />
  </>
);
