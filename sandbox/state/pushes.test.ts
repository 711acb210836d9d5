/*
 * Checks that `deliverPush` picks listeners by the account's registered tokens: three devices
 * listen, but only Helena's two may receive her message.
 */
import type {Marketplace} from './marketplace';
import {deliverPush} from './pushes';
import {makeState} from './state';

test('a push message reaches only the devices that are registered for the account', () => {
  const state = makeState();
  const received: string[] = [];
  const device = (token: string) => ({token, receive: (message: string) => received.push(`${token} ${message}`)});
  // `deliverPush` reads only these two fields, which is why the cast below is enough.
  const market = {state, listeners: new Set([device('phone'), device('tablet'), device('lost')])};
  const [helena, marcus] = state.accounts;
  helena.pushTokens = ['phone', 'tablet'].map((token) => ({token, deviceType: 1}));
  marcus.pushTokens = [{token: 'lost', deviceType: 0}];

  deliverPush(market as unknown as Marketplace, helena.id, {Route: 'IDVerified'});
  // A Set iterates in insertion order, so the phone comes first.
  expect(received).toEqual(['phone {"Route":"IDVerified"}', 'tablet {"Route":"IDVerified"}']);
});
