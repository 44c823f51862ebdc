import { ResPath } from '../../core/res/ResPath';
import type { AnyClass } from '../../engine/registry';
import { RewardParser } from '../../net/entity/RewardParser';
import type { SCost, SReward } from '../../net/records/SReward';
import type { View } from '../../ui/view/View';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { ActModule } from '../ActModule';
import { ActRegistry } from '../ActRegistry';
import { ActCountdown } from './ActCountdown';

/** What the window of an activity opens with. */
export interface ActArgs {
  actId?: number;
}

/** What `ActionResult` tells: the arguments of the request, and the answer. */
type ActResult = [args: unknown[], answer: { info: string; reward?: SReward; cost?: SCost }];

/** What the windows and pop-ups of activities share. */
export function ActWindow<Base extends AnyClass<View<ActArgs>>>(base: Base) {
  abstract class ActWindow extends base {
    /** The activity's id. */
    code = 0;
    protected readonly countdown = new ActCountdown();

    override refresh(args?: ActArgs): void {
      super.refresh(args);
      this.code = args?.actId ?? this.code;
    }

    protected override onHide(): void {
      super.onHide();
      this.stopCountdown();
    }

    protected onDataUpdate(_: ActModule, [id]: [id?: number]): void {
      if (id === this.code) this.refresh();
    }

    /** Credits what an action of this activity has brought, and shows it. */
    protected onActionResult(_: ActModule, [[request], { reward, cost }]: ActResult): void {
      if ((request as { code?: number } | undefined)?.code === this.code) RewardParser.Ins.apply(reward, cost);
    }

    /** The activity's name as a picture. */
    protected setTitleImage(sprite: GameSprite): void {
      const name = ActRegistry.Ins.getEntryText(this.code, 'img_title');
      sprite.source = name && ResPath.extPath('title', name);
    }

    protected stopCountdown(): void {
      this.countdown.stop();
    }
  }
  return ActWindow;
}
