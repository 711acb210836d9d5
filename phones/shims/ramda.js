// The HTML renderer imports these two from the package's index, which would bundle and run some 340 modules.
export {default as omit} from 'ramda/src/omit';
export {default as pick} from 'ramda/src/pick';
