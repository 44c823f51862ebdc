import { ClassUtil } from '../core/base/ClassUtil';
import type { RedDotKey } from '../data/RedDotKey';
import type { Class } from '../engine/registry';
import type { CostListData } from '../ui/common/cost/CostList';
import type { AnyView } from '../ui/view/ViewRegistry';
import type { DotSource } from './duties/dotSources';

/** What the server keeps of the player in an activity: mostly a record, but it may be a single number. */
export type ActData = object | number;

/** Where an activity takes part in what `ActModule` does. */
export interface ActHooks<Data extends ActData = ActData> {
  /** How much can be claimed or done now, or whether anything can. */
  redDotCheck?(id: number): number | boolean;
  /** Gives the data that is kept. `old` is absent when the data comes for the first time since the login or a new day. */
  onDataUpdate?(id: number, old: Data | undefined, fresh: Data): Data;
  /** The data is kept, and the red dot tells of it. Without arguments its own window has just been opened. */
  afterUpdate?(id?: number, data?: Data, old?: Data): void;
  /** Asked last: the activity is known, has not ended and is unlocked. */
  isOpen?(id: number): boolean;
  /** For countdowns, in server seconds. The activity itself still ends with its info. */
  endTime?(id: number): number;
  /** A new day begins: what `onDataUpdate` subscribed to has to end. */
  onClear?(id: number): void;
}

/**
 * What the client knows of one kind of activity. A handler is made when it is first needed and lives until the game ends.
 *
 *     @ActDecorator(EATYE.Act130)
 *     export class RechargeTotalAct extends ActHandler {
 *       override viewName = 'ActChargeGiftView';
 *       override hooks: ActHooks<RechargeTotal> = {
 *         redDotCheck: id => milestonesOf(id).some(canClaim),
 *       };
 *     }
 *
 * A variant in another dress names the activity whose hooks it shares: `override baseId = EATYE.Act130`.
 */
export class ActHandler {
  /** The activity's id: that of the variant, when one handler serves several. */
  code = 0;
  /** Registered name of the window: the window itself may be large, and all handlers are loaded at the start. */
  viewName = '';
  hooks?: ActHooks;
  /** What its dot depends on beside the activity's own data. */
  dotFollows?: DotSource | readonly DotSource[];
  /** Whose hooks and `dotFollows` it has while it has none of its own. */
  baseId = 0;

  get view(): Class<AnyView> | undefined {
    return ClassUtil.getClassByName(this.viewName) as Class<AnyView> | undefined;
  }

  /** By activity: the dot of a festival's button that tells of it, too. */
  festivals?: { readonly [id: number]: RedDotKey };

  /** The activity has been announced: links its red dot to others than that of its hall. */
  onBindRedDot?(id: number): void;
  /** Login and logout: takes back the checkers that it gave to other keys than its own. */
  onRegistryReset?(): void;
  /** The currencies that the hall shows above the activity; by default the usual ones. */
  topBarData?(): CostListData | undefined;
}
