import { TouchEventType } from '../../../core/events/TouchEventType';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import type { RankType } from '../../../data/RankType';
import { Toggle } from '../../../engine/components/Toggle';
import { PopupView } from '../../view/PopupView';
import { GameLabel } from '../../widgets/GameLabel';
import { ColorBtn } from '../button/ColorBtn';
import { ItemGrid } from '../item/ItemGrid';
import { rankBands } from './rankBands';

/** Per day, on the player's device: who doesn't want to be reminded has ticked it. */
export const isMuted = (key: string): boolean => UserCacheMgr.Ins.getDaily<{ muted: boolean }>(key)?.muted === true;

/** Tells of a contest that takes place, and what its winner gets. Its prefab is a `remindFrame`. */
export abstract class RemindPopup extends PopupView {
  private readonly state = this.c('state', GameLabel);
  private readonly dates = this.c('dates', GameLabel);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly muted = this.c('muted', Toggle);
  private readonly goBtn = this.c('goBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  /** For `isMuted`. */
  protected abstract readonly key: string;
  protected abstract readonly rankType: RankType;
  protected abstract readonly texts: { state: string; dates: string };
  /** Leads to the contest. */
  protected abstract go(): void;

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.goBtn, TouchEventType.Click, () => {
      this.close();
      this.go();
    });
    this.listen(this.muted.node, 'toggle', () => {
      UserCacheMgr.Ins.setDaily(this.key, { muted: this.muted.isChecked });
    });
  }

  override refresh(): void {
    this.state.string = this.texts.state;
    this.dates.string = this.texts.dates;
    this.muted.isChecked = isMuted(this.key);
    const [best] = rankBands(this.rankType);
    this.rewards.things = [...(best?.rewards ?? [])].map(thing => ({ ...thing, num: 0 }));
  }
}
