import {z} from 'zod';
import {id, text} from '../frame/fields';
import {route} from '../frame/route';

const path = {type: z.string().regex(/^[0-5]$/, 'must be 0 to 5'), from: text, to: text, page: id, size: id};

export const cashAccountRoutes = [
  route(
    'GET payments/getcashaccounthistory/{type}/{from}/{to}/{page}/{size}',
    {who: 'user', path},
    // The books are still empty.
    ({account}) => ({
      Data: {History: [], CashAccountID: 500_000 + account.id, TotalBalance: account.cash, TotalItems: 0},
    }),
  ),
];
