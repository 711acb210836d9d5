import type {SecurityQuestion, SecurityQuestionGroups, UserSecurityQuestion} from '@/api/records/signIn';

/** One of the three questions that the user sets up. */
export interface Slot {
  question?: SecurityQuestion;
  /** In the user's own words, for `ownQuestion`. */
  ownText: string;
  answer: string;
  /** What the marketplace holds, while the question is still the one that it belongs to. */
  storedAnswer?: string;
}

export const emptySlot: Slot = {ownText: '', answer: ''};

export const ownQuestion: SecurityQuestion = {QuestionID: 0, Question: 'Create a custom question'};
export const isOwn = ({question}: Slot) => question?.QuestionID === ownQuestion.QuestionID;

/** The questions that each slot offers. */
export const listsOf = (groups: SecurityQuestionGroups) =>
  [groups.SecurityQuestionsGroup1, groups.SecurityQuestionsGroup2, groups.SecurityQuestionsGroup3].map((group) => [
    ownQuestion,
    ...(group ?? []),
  ]);

/** What the account has now. A question that is no longer listed becomes one in the user's own words. */
export const slotsOf = (current: readonly UserSecurityQuestion[], lists: readonly SecurityQuestion[][]): Slot[] =>
  lists.map((list, i) => {
    const stored = current.find(({SequenceOrder}) => SequenceOrder === i + 1);
    if (!stored) return emptySlot;
    const question = list.find(({QuestionID}) => QuestionID === stored.QuestionID) ?? ownQuestion;
    const ownText = question.QuestionID === 0 ? stored.Question : '';
    return {question, ownText, answer: stored.Answer, storedAnswer: stored.Answer};
  });

/** Phones type the curly apostrophe. */
const wordingOf = (slot: Slot) =>
  (isOwn(slot) ? slot.ownText : (slot.question?.Question ?? '')).toLowerCase().replaceAll('’', "'");

export interface Fault {
  message: string;
  /** Of each slot, whether the question or the answer is to be marked. */
  questions: boolean[];
  answers: boolean[];
}

export function findFault(slots: readonly Slot[]): Fault | undefined {
  const none = slots.map(() => false);
  const repeated = (texts: string[]) => texts.map((text, i) => texts.some((other, j) => i !== j && other === text));

  const withoutQuestion = slots.map((slot) => !slot.question || (isOwn(slot) && !slot.ownText));
  const withoutAnswer = slots.map(({answer}) => !answer);
  if ([...withoutQuestion, ...withoutAnswer].includes(true))
    return {
      message: 'Please complete the required information.',
      questions: withoutQuestion,
      answers: withoutAnswer,
    };

  const questions = repeated(slots.map(wordingOf));
  if (questions.includes(true))
    return {
      message: 'Each question must be different. Please select a different question.',
      questions,
      answers: none,
    };

  const answers = repeated(slots.map(({answer}) => answer));
  if (answers.includes(true))
    return {message: 'Please choose a different answer for every question.', questions: none, answers};
  return undefined;
}

export const toRecords = (slots: readonly Slot[]): UserSecurityQuestion[] =>
  slots.map((slot, i) => ({
    Answer: slot.answer,
    SequenceOrder: i + 1,
    ...(isOwn(slot) ? {Question: slot.ownText} : {Question: '', QuestionID: slot.question!.QuestionID}),
  }));
