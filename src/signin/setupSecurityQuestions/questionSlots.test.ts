import {validateSlots, toQuestionLists, customQuestion, toSlots, toRecords, type Slot} from './questionSlots';

const listed = (QuestionID: number, Question: string, answer = Question): Slot => ({
  question: {QuestionID, Question},
  customText: '',
  answer,
});
const own = (customText: string, answer = customText): Slot => ({question: customQuestion, customText, answer});
const [pet, book, job] = [listed(1, 'Your pet?'), listed(11, 'Your book?'), listed(21, 'Your job?')];

const [yes, no] = [true, false];
test.each([
  {about: 'nothing is missing', slots: [pet, book, job], message: undefined},
  {
    about: 'something is missing',
    slots: [own('', 'Rex'), {...book, answer: ''}, {...job, question: undefined}],
    message: /required information/,
    questions: [yes, no, yes],
    answers: [no, yes, no],
  },
  {
    about: 'only capitals and the apostrophe differ',
    slots: [own('WHAT’S YOUR DOG CALLED?', 'x'), listed(12, "What's your dog called?", 'x'), job],
    message: /question must be different/,
    questions: [yes, yes, no],
    answers: [no, no, no],
  },
  {
    about: 'all answers are the same',
    slots: [pet, book, job].map((slot) => ({...slot, answer: 'Lisbon'})),
    message: /different answer/,
    questions: [no, no, no],
    answers: [yes, yes, yes],
  },
  {
    about: 'answers differ in capitals',
    slots: [{...pet, answer: 'a'}, {...book, answer: 'A'}, job],
    message: undefined,
  },
])('when $about the form says $message', ({slots, message, questions, answers}) => {
  const error = validateSlots(slots);
  if (!message) expect(error).toBeUndefined();
  else expect(error).toEqual({message: expect.stringMatching(message), questions, answers});
});

test('a question that is no longer listed comes back, and is sent, in its own words', () => {
  const lists = toQuestionLists({
    SecurityQuestionsGroup1: [pet.question!],
    SecurityQuestionsGroup2: [book.question!],
    SecurityQuestionsGroup3: [job.question!],
  });
  const slots = toSlots(
    [
      {SequenceOrder: 2, QuestionID: 99, Question: 'Your school?', Answer: 'North'},
      {SequenceOrder: 1, QuestionID: 1, Question: 'Your pet?', Answer: 'Rex'},
    ],
    lists,
  );
  expect(toRecords([slots[0], slots[1], job])).toEqual([
    {SequenceOrder: 1, QuestionID: 1, Question: '', Answer: 'Rex'},
    {SequenceOrder: 2, Question: 'Your school?', Answer: 'North'},
    {SequenceOrder: 3, QuestionID: 21, Question: '', Answer: 'Your job?'},
  ]);
});
