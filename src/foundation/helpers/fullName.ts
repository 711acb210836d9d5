interface NameCheck {
  isValid: boolean;
  errorMsg?: string;
  /** The screen then offers the list of allowed characters. */
  specialCharError: boolean;
}

/** The text of the tooltip behind a `specialCharError`. */
export const allowedNameCharacters = "', &, -, ., :, #, !, (, ), /, \\, _, +";

/** Requires a first and a last name in the characters that the server accepts. */
export function checkFullNameValidation(name: string | undefined): NameCheck {
  const invalid = (errorMsg: string, specialCharError = false) => ({isValid: false, errorMsg, specialCharError});

  const names = (name ?? '').trim().split(/\s+/).slice(0, 2);
  if (names.length < 2) return invalid('Please provide a first name and last name.');
  if (!names.every((word) => /[a-z0-9]/i.test(word)))
    return invalid('First and last name must contain an alpha-numeric character.');
  if (names.some((word) => word.length > 50))
    return invalid('First name or Last name must be less than 50 characters.');
  if (!/^[a-z0-9 _'&:#!^?/\\()+.,-]*$/i.test(name!))
    return invalid(
      'We do not allow the special character used by you. You can see the list of allowed special characters ',
      true,
    );
  return {isValid: true, specialCharError: false};
}
