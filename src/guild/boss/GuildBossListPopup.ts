import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TimerMgr } from '../../core/time/TimerMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { GuildModule } from '../GuildModule';
import { GuildModuleEventType } from '../GuildModuleEventType';
import { GuildPopupBase } from '../GuildPopupBase';
import { BossBattles } from './BossBattles';
import { bossStages } from './bossStages';
import type { GuildBossStageItem } from './GuildBossStageItem';
import { sampleBoss } from './sampleBoss';

/** Seconds until the list goes to the stage to fight, and on its way there. */
const DELAY = 0.2;
const SCROLL_TIME = 1;

/** All stages, and who has done most to those that the guild has come to. */
@RegisterClass('GuildBossListPopup')
export class GuildBossListPopup extends GuildPopupBase {
  private readonly backBtn = this.c('back_btn', ColorBtn);
  private readonly list = this.c('boss_list', ScrollListView<GuildBossStageItem>);
  private timer = 0;

  override onOpen(): void {
    const now = GuildModule.Ins.boss.currentBossRow();
    const index = bossStages().findIndex(({ id }) => id === now?.id);
    TimerMgr.Ins.remove(this.timer);
    this.timer = TimerMgr.Ins.once(DELAY, () => this.list.scrollToIndex(Math.max(0, index), SCROLL_TIME));
  }

  protected override onShow(): void {
    this.listen(this.backBtn, TouchEventType.Click, this.close);
    this.listen(GuildModule.Ins, GuildModuleEventType.BossRecordChanged, () => this.refresh());
    this.untilHidden(() => TimerMgr.Ins.remove(this.timer));
    BossBattles.Ins.follow(this);
  }

  override refresh(): void {
    this.list.updateItems(bossStages().map(cfg => ({ cfg })));
  }
}

sampleArgs(GuildBossListPopup, () => sampleBoss());
