// The app only parses numbers. The package's index would also bundle its search, its formatter and its legacy API.
import metadata from 'libphonenumber-js/min/metadata';
import parse from '../../node_modules/libphonenumber-js/es6/parsePhoneNumber.js';

export const parsePhoneNumberFromString = (text, country) => parse(text, country, metadata);
