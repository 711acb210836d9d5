import {StyleSheet} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {HeaderFrame, TitleBox, type HeaderFrameProps, type SubTitle} from './HeaderFrame';
import {HeaderMenuButton} from './HeaderMenuButton';
import {RightOptions, type HeaderOptions} from './RightOptions';

interface Props extends HeaderFrameProps {
  title?: string;
  subTitle?: SubTitle;
  rightOptions?: HeaderOptions;
}

/** A tab's header without a search box. */
export const RuvoTitleHeader = ({title, subTitle, rightOptions, ...frame}: Props) => (
  <HeaderFrame {...frame} rowStyle={styles.row}>
    <HeaderMenuButton />
    <RightOptions options={rightOptions} />
    <TitleBox title={title} subTitle={subTitle} inset={110} subTitleTestID={TestIDType.Text + 'HeaderTitle'} />
  </HeaderFrame>
);

const styles = StyleSheet.create({row: {paddingHorizontal: 16}});
