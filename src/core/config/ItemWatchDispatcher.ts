import { EventDispatcher } from '../events/EventDispatcher';

/** Where the bag announces an item whose number has changed, by its code. */
export class ItemWatchDispatcher extends EventDispatcher {}
