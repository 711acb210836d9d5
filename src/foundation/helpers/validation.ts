/** Form validation rules and their error messages. */
export const ValidationRules = {
  createPassword: {
    required: 'Please enter a valid password.',
    pattern: {
      value: /^(?!.* )(?=.*\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[^A-Za-z\d]).{8,}$/,
      message:
        'Password must contain one lowercase letter, one uppercase letter, one number & one special character. No whitespace characters are allowed.',
    },
    minLength: {value: 8, message: 'Choose a password with a minimum of 8 characters.'},
  },
  email: {
    required: 'This field is required.',
    pattern: {
      // The server rejects top-level domains longer than 4 letters.
      value: /^[\w.-]+@(\[(\d{1,3}\.){3}|([A-Za-z\d-]+\.)+)([A-Za-z]{2,4}|\d{1,3})\]?$/,
      /** The pattern for the part before the "@". */
      value2: /^[\w.-]+$/,
      message: 'Please enter a valid email address.',
    },
  },
  phone: {
    pattern: {
      // Checks only the end: 7 digits, spaces or hyphens, and an optional extension.
      value: /[\d\s-]{7}(\s*(#|x\.?|ext\.?|extension)\s*\d+)?$/,
      message: 'Please enter a valid phone number.',
    },
  },
};
