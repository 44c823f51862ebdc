import { LogObject } from '../base/LogObject';
import { Emitter } from './Emitter';

/**
 * Base of everything that announces changes:
 *
 *     BagModule.Ins.on(BagModuleEventType.Update, this.onBagUpdate, this);
 *     onBagUpdate(_bag: BagModule, [codes]: [number[]]) { … }
 */
export class EventDispatcher extends Emitter(LogObject) {}
