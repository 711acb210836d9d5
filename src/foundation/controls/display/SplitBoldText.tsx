import {Text, type StyleProp, type TextStyle} from 'react-native';

interface Props {
  /** Text between "**" is bold: "Your job **Logo for a bakery** was rejected". */
  text: string;
  normalTextStyle?: StyleProp<TextStyle>;
  boldTextStyle?: StyleProp<TextStyle>;
  testID?: string;
}

export const SplitBoldText = ({text, normalTextStyle, boldTextStyle, testID}: Props) => (
  <Text style={normalTextStyle} testID={testID}>
    {text.split('**').map((part, index) => (
      <Text key={index} style={index % 2 === 1 && boldTextStyle}>
        {part}
      </Text>
    ))}
  </Text>
);
