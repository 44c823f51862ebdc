import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { Toggle } from '../../engine/components/Toggle';
import type { AgainConfig } from '../../ui/common/reward/AgainConfig';
import { RewardPopup } from '../../ui/common/reward/RewardPopup';
import type { NodeOwner } from '../../ui/view/NodeOwner';
import { UIMgr } from '../../ui/view/UIMgr';
import type { DrawButtons } from './DrawButtons';

/** 跳过动画: the same tick in a draw's window, if it has one, and where the rewards offer another draw. */
export class SkipTick {
  constructor(
    private readonly view: NodeOwner,
    /** Under which the player's choice is kept. */
    private readonly key: string,
    private readonly toggleName = '',
  ) {}

  get isOn(): boolean {
    return UserCacheMgr.Ins.getData<boolean[]>(this.key)?.[0] ?? false;
  }

  /** For `onShow`, when the window has a tick. */
  listen(): void {
    const toggle = this.view.c(this.toggleName, Toggle);
    toggle.isChecked = this.isOn;
    this.view.listen(toggle.node, 'toggle', () => UserCacheMgr.Ins.setData(this.key, [toggle.isChecked]));
  }

  /** `texts` are for draws that call it otherwise, or whose price is to be seen there too. */
  again(draws: DrawButtons, texts: AgainConfig = {}): AgainConfig {
    return {
      toggleKey: this.key,
      onToggle: isChecked => {
        if (this.toggleName) this.view.c(this.toggleName, Toggle).isChecked = isChecked;
      },
      getTip1: () => '再来一次',
      getTip2: () => '再来十次',
      drawAgain: times => {
        UIMgr.Ins.close(RewardPopup); // first: that ends the last draw
        draws.draw(times);
      },
      ...texts,
    };
  }
}
