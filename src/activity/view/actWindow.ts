import { ResPath } from '../../core/res/ResPath';
import { RewardParser } from '../../net/entity/RewardParser';
import type { SCost, SReward } from '../../net/records/SReward';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { ActRegistry } from '../ActRegistry';

/** What the window of an activity opens with. */
export interface ActArgs {
  actId?: number;
}

/** What `ActionResult` tells: the arguments of the request, and the answer. */
export type ActResult = [args: unknown[], answer: { info: string; reward?: SReward; cost?: SCost }];

/** Credits what the action of that activity has brought, and shows it. */
export function applyResult(id: number, [[request], { reward, cost }]: ActResult): void {
  if ((request as { code?: number } | undefined)?.code === id) RewardParser.Ins.apply(reward, cost);
}

/** The activity's name as a picture. */
export function showTitle(id: number, sprite: GameSprite): void {
  const name = ActRegistry.Ins.getEntryText(id, 'img_title');
  sprite.source = name && ResPath.extPath('title', name);
}
