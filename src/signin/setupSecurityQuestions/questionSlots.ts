import type {SecurityQuestion, SecurityQuestionGroups, UserSecurityQuestion} from '@/api/records/signIn';

/** One of the three questions that the user sets up. */
export interface Slot {
  question?: SecurityQuestion;
  /** The user's wording, for `customQuestion`. */
  customText: string;
  answer: string;
  /** The saved answer; dropped when the question changes. */
  storedAnswer?: string;
}

export const emptySlot: Slot = {customText: '', answer: ''};

export const customQuestion: SecurityQuestion = {QuestionID: 0, Question: 'Create a custom question'};
export const isCustom = ({question}: Slot) => question?.QuestionID === customQuestion.QuestionID;

/** The questions that each slot offers. */
export const toQuestionLists = (groups: SecurityQuestionGroups) =>
  [groups.SecurityQuestionsGroup1, groups.SecurityQuestionsGroup2, groups.SecurityQuestionsGroup3].map((group) => [
    customQuestion,
    ...(group ?? []),
  ]);

/** Fills the slots from the saved questions. One that is no longer listed becomes a custom question. */
export const toSlots = (current: readonly UserSecurityQuestion[], lists: readonly SecurityQuestion[][]): Slot[] =>
  lists.map((list, i) => {
    const stored = current.find(({SequenceOrder}) => SequenceOrder === i + 1);
    if (!stored) return emptySlot;
    const question = list.find(({QuestionID}) => QuestionID === stored.QuestionID) ?? customQuestion;
    const customText = question.QuestionID === customQuestion.QuestionID ? stored.Question : '';
    return {question, customText, answer: stored.Answer, storedAnswer: stored.Answer};
  });

/** Phone keyboards type a curly apostrophe. */
const normalizeQuestion = (slot: Slot) =>
  (isCustom(slot) ? slot.customText : (slot.question?.Question ?? '')).toLowerCase().replaceAll('’', "'");

export interface ValidationError {
  message: string;
  /** Per slot, whether to mark the question or the answer. */
  questions: boolean[];
  answers: boolean[];
}

export function validateSlots(slots: readonly Slot[]): ValidationError | undefined {
  const none = slots.map(() => false);
  const repeated = (texts: string[]) => texts.map((text, i) => texts.some((other, j) => i !== j && other === text));

  const withoutQuestion = slots.map((slot) => !slot.question || (isCustom(slot) && !slot.customText));
  const withoutAnswer = slots.map(({answer}) => !answer);
  if ([...withoutQuestion, ...withoutAnswer].includes(true))
    return {
      message: 'Please complete the required information.',
      questions: withoutQuestion,
      answers: withoutAnswer,
    };

  const questions = repeated(slots.map(normalizeQuestion));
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
    ...(isCustom(slot) ? {Question: slot.customText} : {Question: '', QuestionID: slot.question!.QuestionID}),
  }));
