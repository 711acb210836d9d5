// What the app still lacks. Whoever builds a screen moves its name from here into the route table (`routes.tsx`);
// whoever builds a function deletes it here and imports the real one. The type check says when one was forgotten.

/** These routes show the name of the screen that is to come. */
export const unbuilt = {
  signedOut: [],
  signedIn: [
    // Posting a job

    // Finding work

    // Messages and work rooms

    // Invoices

    // Creating an invoice

    // Paying and funds

    // Payment methods

    // The freelancer's profile

    // Identity verification

    // Account
  ],
  tabs: [
    // Finding talent

    // Finding work

    // Messages and work rooms

    // Invoices
  ],
} as const;
