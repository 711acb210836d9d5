import {containsAtleastOneAlphaNumeric} from '@/foundation/helpers/text';

export const allowedSpecialCharacters = ". , : ; ' ! @ # $ % ^ & * ( ) _ + - = < > / ? [ ] { }  | ";

interface ValidationError {
  message: string;
  /** Show the link to the list of allowed characters. */
  isAboutCharacters?: boolean;
}

/** Validates a trimmed screen name. */
export function validateScreenName(name: string): ValidationError | undefined {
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
