import {format} from 'node:util';

// Reanimated and Gesture Handler call `findNodeHandle` themselves; nothing in our code can avoid it.
const fromLibraries = /^findNodeHandle is deprecated in StrictMode/;

const logged: Error[] = [];

// A test that expects an error replaces this with `jest.spyOn(console, 'error').mockImplementation()`.
console.error = (...args) => {
  const message = format(...args);
  // Thrown from here, it could be caught by the code under test.
  if (!fromLibraries.test(message)) logged.push(new Error(`Unexpected console.error: ${message}`));
};

function failIfLogged() {
  const [first] = logged.splice(0);
  if (first) throw first;
}
afterEach(failIfLogged);
afterAll(failIfLogged);
