import {useRef, useState} from 'react';

/** Validators by field. Each returns an error message, or nothing if the value is valid. */
export type Checks<Values> = {
  [Field in keyof Values]?: (value: Values[Field], values: Values) => string | false | undefined;
};
export type Messages<Values> = {[Field in keyof Values]?: string};

interface Form<Values> {
  /** The initial values. */
  values: Values;
  checks?: Checks<Values>;
  /** Called when all checks pass. To report a failure, return a message for the banner, or messages by field. */
  submit: (values: Values) => Promise<string | Messages<Values> | void> | void;
}

export function findMessages<Values extends object>(checks: Checks<Values>, values: Values) {
  const messages: Messages<Values> = {};
  for (const field of Object.keys(checks) as (keyof Values)[]) {
    const message = checks[field]?.(values[field], values);
    if (message) messages[field] = message;
  }
  return messages;
}

/**
 * Validates on submit. Editing a field clears its message and the banner. Presses are ignored while submitting, and the
 * values are kept whatever the outcome.
 */
export function useForm<Values extends object>({values: initial, checks = {}, submit}: Form<Values>) {
  const [values, setValues] = useState(initial);
  const [messages, setMessages] = useState<Messages<Values>>({});
  const [serverError, setServerError] = useState('');
  const [isSubmitting, setIsSubmitting] = useState(false);
  const isBusy = useRef(false);

  function set(change: Partial<Values>) {
    setValues((old) => ({...old, ...change}));
    setServerError('');
    setMessages((old) => {
      const left = {...old};
      for (const field of Object.keys(change) as (keyof Values)[]) delete left[field];
      return left;
    });
  }

  async function trySubmit() {
    if (isBusy.current) return;
    const found = findMessages<Values>(checks, values);
    setMessages(found);
    setServerError('');
    if (Object.keys(found).length > 0) return;

    const request = submit(values);
    if (!request) return;
    isBusy.current = true;
    setIsSubmitting(true);
    try {
      const refused = await request;
      if (typeof refused === 'string') setServerError(refused);
      else if (refused) setMessages(refused);
    } finally {
      isBusy.current = false;
      setIsSubmitting(false);
    }
  }

  return {
    values,
    set,
    messages,
    isSubmitting,
    submit: () => void trySubmit(),
    /** For a text field: `<RuvoLabelTextInput {...form.field('City')} />`. */
    field: <Field extends keyof Values>(name: Field) => ({
      value: values[name],
      onChangeText: (text: string) => set({[name]: text} as Partial<Values>),
      errorMsg: messages[name],
    }),
    /** For the `APIErrorBanner` on top of the form. */
    banner: {isAPISuccess: !serverError, errorMsgForUnsuccessfulAPI: serverError},
  };
}
