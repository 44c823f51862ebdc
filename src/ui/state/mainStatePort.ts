import type { EventType } from '../../core/events/Emitter';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import type { SwitchKey } from '../../data/SwitchKey';
import { port } from '../../engine/port';

/** An event of somebody who may not be there yet. */
export interface EventOf {
  sender: EventDispatcher;
  type: EventType;
}

/** Never comes. */
export const noEvent: EventOf = { sender: new EventDispatcher(), type: 0 };

/** What the main screen needs of the features and of the host. */
export const mainStatePort = port({
  /** The player gets further in the adventure. */
  progress: (): EventOf => noEvent,
  /** The player takes part in the season war, so the battle button shows its red dot. */
  hasSeasonWar: (): boolean => false,

  getSwitch: (_key: SwitchKey, byDefault: number | string): number | string => byDefault,
  /** Of the scripts, for notices that concern a release. */
  scriptVersion: (): string => '',
  /** Has the host get its adverts ready. */
  prepareAds: (): void => {},
});
