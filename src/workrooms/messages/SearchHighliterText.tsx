import {StyleSheet} from 'react-native';
import {SplitBoldText} from '@/foundation/controls/display/SplitBoldText';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {calculateSentancesToShow} from './searchSnippets';

/** The average width of a character: measuring the text would cost a second layout for every row. */
const CHARACTER_WIDTH = 7.28;

interface Props {
  containerWidth: number;
  text: string;
  searchText: string;
}

/** The parts of a message that hold the search text, which stands out. */
export const SearchHighliterText = ({containerWidth, text, searchText}: Props) =>
  calculateSentancesToShow(Math.floor(containerWidth / CHARACTER_WIDTH), text, searchText).map((line, i) => (
    <SplitBoldText key={i} text={line} normalTextStyle={styles.text} boldTextStyle={styles.hit} />
  ));

const styles = StyleSheet.create({
  text: {...TextStyle.REGULAR_MEDIUM, lineHeight: 22, color: RuvoColor.GREY400},
  hit: {color: RuvoColor.BLACK},
});
