import {use} from 'react';
import {StyleSheet} from 'react-native';
import {HeaderFrame, type HeaderFrameProps} from './HeaderFrame';
import {HeaderMenuButton} from './HeaderMenuButton';
import {HeaderShellContext} from './headerShell';
import {PostJobButton} from '../buttons/PostJobButton';
import {RightOptions, type HeaderOptions} from './RightOptions';
import {Search} from '../fields/Search';

interface Props extends Omit<HeaderFrameProps, 'backgroundColor'> {
  /** Called on submit, on clear, and with `dynamicSearchEnabled` after a pause in typing. */
  onSearch?: (text: string) => void;
  onChangeText?: (text: string) => void;
  placeholder?: string;
  dynamicSearchEnabled?: boolean;
  searchEnabled?: boolean;
  /** Passed to `Search`. */
  eventTag?: string;
  rightOptions?: HeaderOptions;
  showPostJobButton?: boolean;
}

/** A tab's header with a search box. */
export function RuvoSearchHeader({
  onSearch = () => {},
  searchEnabled,
  rightOptions,
  showPostJobButton,
  headerBottomView,
  bottomBorder,
  ...search
}: Props) {
  const {hasAlerts} = use(HeaderShellContext);
  return (
    <HeaderFrame headerBottomView={headerBottomView} bottomBorder={bottomBorder} rowStyle={styles.row}>
      <HeaderMenuButton />
      <Search
        {...search}
        onEnter={onSearch}
        editable={searchEnabled}
        flex={1}
        height={40}
        marginStart={hasAlerts ? 4 : 12}
      />
      {showPostJobButton && <PostJobButton />}
      <RightOptions options={rightOptions} />
    </HeaderFrame>
  );
}

const styles = StyleSheet.create({row: {paddingHorizontal: 16}});
