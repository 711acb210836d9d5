/*
 * Decides whether a typed name may be saved, and splits a full name into the parts that are sent.
 * Each check returns its first problem, or undefined if there is none; unchanged text is a problem
 * too.
 */
import {checkFullNameValidation} from '@/foundation/helpers/fullName';
import {containsAtleastOneAlphaNumeric} from '@/foundation/helpers/text';

export interface Problem {
  message: string;
  /** The message is followed by a link to the allowed characters. */
  isAboutCharacters?: boolean;
}

const required = {message: 'This field is required'};

/**
 * " Helena  van   Brandt" gives "Helena" and "van Brandt". A single word leaves LastName empty and
 * Name with a blank at its end, so run checkFullName before saving.
 */
export function splitFullName(text: string) {
  const [FirstName, ...others] = text.trim().split(/\s+/);
  const LastName = others.join(' ');
  return {FirstName, LastName, Name: `${FirstName} ${LastName}`};
}

export function checkFullName(text: string, stored: string): Problem | undefined {
  const {errorMsg, specialCharError} = checkFullNameValidation(text);
  if (errorMsg) return {message: errorMsg, isAboutCharacters: specialCharError};
  if (splitFullName(text).Name === stored) return {message: 'This is your current full name'};
}

export function checkCompanyName(text: string, stored: string): Problem | undefined {
  if (!text.trim()) return required;
  if (text.trim() === stored) return {message: 'This is your current company name'};
}

/**
 * Compares without trimming: "ana " over "ana" is not unchanged but gets the message about the
 * space.
 */
export function checkSkypeName(text: string, stored: string): Problem | undefined {
  if (!text) return required;
  if (text === stored) return {message: 'This is your current Skype Name'};
  if (!containsAtleastOneAlphaNumeric(text)) return {message: 'Atleast one alphanumeric character is required.'};
  if (/\s/.test(text)) return {message: 'Please remove space'};
}
