import {seedBillableWork} from '../world/billableWork';
import type {Money} from '../world/moneyRecords';
import {noMoney, seedMoney} from '../world/moneySeed';
import {seedProfiles} from '../world/profileSeed';
import type {World} from '../world/records';
import {seedWorkRooms} from '../world/workRoomSeed';
import type {Verification} from '../world/verifications';
import {makeWorld} from '../world/world';
import {type Account, makeAccounts} from './accounts';
import type {SentCode} from './codes';
import type {SentPush} from './pushes';
import {type Device, earlierSessions, makeDevices} from './devices';
import type {FileGroup, StoredFile} from './files';
import type {Session} from './sessions';

/** All that the marketplace remembers: plain JSON, so that it can be kept in a file. */
export interface State extends World, Money {
  /** Milliseconds that the marketplace's clock is ahead of the real one. */
  clockAhead: number;
  accounts: Account[];
  sessions: Session[];
  codes: SentCode[];
  devices: Device[];
  pushes: SentPush[];
  groups: FileGroup[];
  files: StoredFile[];
  verifications: Verification[];
  /** The id of the next new record. */
  nextId: number;
}

export function makeState(): State {
  const today = Date.now();
  const accounts = makeAccounts(today);
  const devices = makeDevices(accounts, today);
  const state: State = {
    clockAhead: 0,
    accounts,
    sessions: earlierSessions(devices),
    codes: [],
    devices,
    pushes: [],
    groups: [],
    files: [],
    verifications: [],
    nextId: 900_000,
    ...makeWorld(today),
    ...noMoney(),
  };
  seedMoney(state, today);
  seedWorkRooms(state, today);
  seedProfiles(state, today);
  seedBillableWork(state, today);
  // The seed is built from constants, which the endpoints would otherwise change for every later state.
  return structuredClone(state);
}
