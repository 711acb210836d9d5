import {containsAtleastOneAlphaNumeric} from '@/foundation/helpers/text';

export const allowedSpecialCharacters = ". , : ; ' ! @ # $ % ^ & * ( ) _ + - = < > / ? [ ] { }  | ";

interface Fault {
  message: string;
  /** The list of allowed characters would help. */
  isAboutCharacters?: boolean;
}

/** What is wrong with a screen name that has no blanks at its ends. */
export function findScreenNameFault(name: string): Fault | undefined {
  if (name.length < 4) return {message: 'Screen name must have atleast 4 characters'};
  if (!containsAtleastOneAlphaNumeric(name)) return {message: 'Atleast one alphanumeric character is required.'};
  if (!/^[A-Za-z\d \\.,:;!'@#$%^&*()_+\-=<>/?[\]{}|]*$/.test(name)) {
    return {
      message:
        'We do not allow the special character(s) used by you. You can see the list of allowed special characters',
      isAboutCharacters: true,
    };
  }
}
