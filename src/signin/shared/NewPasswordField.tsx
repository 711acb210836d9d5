import {useState, type ComponentProps} from 'react';
import {CustomInputField} from './CustomInputField';

/** Hidden until the eye is pressed; password managers offer to make one up. */
export function NewPasswordField(props: ComponentProps<typeof CustomInputField>) {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <CustomInputField
      {...props}
      maxLength={32}
      secureTextEntry={!isVisible}
      autoComplete="new-password"
      rightIcon={props.text ? (isVisible ? 'show' : 'hide') : undefined}
      rightIconPress={() => setIsVisible(!isVisible)}
    />
  );
}
