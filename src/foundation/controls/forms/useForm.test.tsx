import {renderHook} from '@testing-library/react-native';
import {act} from 'react';
import {useForm} from './useForm';

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const after = <Answer,>(ms: number, answer: Answer) => new Promise<Answer>((done) => setTimeout(done, ms, answer));

const showForm = async (submit: jest.Mock) => {
  const checks = {Name: (name: string) => !name && 'Please enter a name'};
  return (await renderHook(() => useForm({values: {Name: '', City: 'Rome'}, checks, submit}))).result;
};

test('an invalid field blocks submitting, and editing it clears its message', async () => {
  const submit = jest.fn();
  const form = await showForm(submit);
  expect(form.current.field('Name').errorMsg).toBeUndefined();
  await act(async () => form.current.submit());
  expect(form.current.field('Name').errorMsg).toBe('Please enter a name');
  await act(async () => form.current.set({City: 'Lisbon'}));
  expect(form.current.field('Name').errorMsg).toBe('Please enter a name');
  await act(async () => form.current.field('Name').onChangeText('Ada'));
  expect(form.current.field('Name').errorMsg).toBeUndefined();
  expect(submit).not.toHaveBeenCalled();
});

test('a double press submits once; after an error the values are kept and can be resubmitted', async () => {
  const submit = jest.fn(() => after(500, 'This name is taken'));
  const form = await showForm(submit);
  await act(async () => form.current.set({Name: 'Ada'}));
  await act(async () => {
    form.current.submit();
    form.current.submit();
  });
  expect(form.current.isSubmitting).toBe(true);
  await wait(500);
  expect(submit).toHaveBeenCalledTimes(1);
  expect(form.current.isSubmitting).toBe(false);
  expect(form.current.banner.errorMsgForUnsuccessfulAPI).toBe('This name is taken');
  expect(form.current.values).toEqual({Name: 'Ada', City: 'Rome'});
  await act(async () => form.current.submit());
  expect(submit).toHaveBeenCalledTimes(2);
  expect(form.current.banner.isAPISuccess).toBe(true);
});
