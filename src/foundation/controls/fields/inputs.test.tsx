import {fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {RuvoColor} from '../../theme/theme';
import {DollarInputView} from './DollarInputView';
import {RuvoLabelTextInput} from './RuvoLabelTextInput';
import {RuvoTextInput} from './RuvoTextInput';

test.each([
  {props: {}, typed: ['12', '12.', '12.50', '', '.'], refused: ['12.505', '1.2.3', '-5', 'abc', '1,234']},
  {props: {maxDigitsBeforeDecimal: 7, maxLength: 10}, typed: ['1234567.89'], refused: ['12345678']},
  {props: {allowDecimal: false}, typed: ['12', ''], refused: ['12.', '1.5']},
  {props: {allowDecimal: false, value: '12.5'}, typed: ['12.', '1.5', '125'], refused: ['12.55']},
])('an amount with $props takes $typed and not $refused', async ({props, typed, refused}) => {
  const change = jest.fn();
  const clearMessage = jest.fn();
  await render(<DollarInputView {...props} onChangeText={change} setErrorMsg={clearMessage} testID="InputAmount" />);
  for (const text of [...typed, ...refused]) await fireEvent.changeText(screen.getByTestId('InputAmount'), text);
  expect(change.mock.calls.flat()).toEqual(typed);
  expect(clearMessage.mock.calls).toEqual(typed.map(() => ['']));
});

test.each([
  {locale: 'en-US', keys: '1,500', amount: '1500'},
  {locale: 'de-DE', keys: '1,50', amount: '1.50'},
])('typing $keys on a device in $locale gives $amount', async ({locale, keys, amount}) => {
  const deviceFormat = new Intl.NumberFormat(locale);
  const format = jest.spyOn(Intl, 'NumberFormat').mockReturnValue(deviceFormat);
  function Form() {
    const [value, setValue] = useState('');
    return <DollarInputView value={value} onChangeText={setValue} testID="InputAmount" />;
  }
  await render(<Form />);
  const field = () => screen.getByTestId('InputAmount');
  for (const key of keys) await fireEvent.changeText(field(), field().props.value + key);
  format.mockRestore();
  expect(field()).toHaveDisplayValue(amount);
});

test('the border shows focus and errors', async () => {
  function Form() {
    const [value, setValue] = useState('');
    return (
      <RuvoLabelTextInput
        label="Name"
        value={value}
        onChangeText={setValue}
        errorMsg={value === '!' ? 'Letters only' : ''}
        style={{opacity: 1}}
      />
    );
  }
  await render(<Form />);
  const field = screen.getByLabelText('Name');
  const border = () => field.parent!.props.style.flat().findLast((style: any) => style?.borderColor).borderColor;

  expect(border()).toBe(RuvoColor.GREY300);
  await fireEvent(field, 'focus');
  expect(border()).toBe(RuvoColor.PRIMARY);
  await fireEvent.changeText(field, '!');
  expect(border()).toBe(RuvoColor.DARK_RED);
  expect(screen.getByText('Letters only')).toBeVisible();
  await fireEvent.changeText(field, 'Noor');
  await fireEvent(field, 'blur');
  expect(border()).toBe(RuvoColor.GREY300);
});

test('a selector opens on press unless disabled, and the counter ignores leading and trailing spaces', async () => {
  const open = jest.fn();
  const selector = {editable: false, value: '  abc  ', onPress: open, showCharCount: true, maxLength: 100};
  await render(<RuvoTextInput {...selector} testID="Country" />);
  await fireEvent.press(screen.getByTestId('ActionCountry'));
  await screen.rerender(<RuvoTextInput {...selector} testID="Country" disabled />);
  await fireEvent.press(screen.getByTestId('ActionCountry'));
  expect(open).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId('TextCountryCount')).toHaveTextContent('Characters: 3/100');
});
