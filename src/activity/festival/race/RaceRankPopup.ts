import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { RankRewardDataComponent } from '../../../ui/common/rank/RankRewardDataComponent';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { TabBar } from '../../../ui/widgets/TabBar';
import { ActModule } from '../../ActModule';
import { sampleAct } from '../../view/sampleAct';
import type { RaceConfig } from './races';
import { sampleRace } from './sampleRaces';

const notes = ['活动结束后，按个人排名通过邮件发放奖励', '活动结束后，按门派荣耀排名为全体成员发放奖励'];

/** What places in a race bring players, and their guilds. It opens with the race's id. */
@RegisterClass('RaceRankPopup')
export class RaceRankPopup extends PopupView<number | undefined> {
  readonly list = this.c('list', ScrollListView<RankRewardDataComponent>);
  readonly tabbar = this.c('tabbar', TabBar);
  readonly titleLabel = this.c('title', GameLabel);
  private readonly act23Lb = this.c('act23Lb', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.tabbar.onSelect = () => this.refresh();
  }

  override onOpen(): void {
    this.tabbar.select(0, false);
  }

  override refresh(race = this.args ?? EATYE.Act23): void {
    const titles = [race === EATYE.Act23 ? '里程榜' : '烤鸡榜', '荣耀榜'];
    this.tabbar.setData(titles.map(text => ({ text })));
    const tab = this.tabbar.selectedIndex;
    const [, guilds, players] = ActModule.Ins.getInfo<RaceConfig>(race)?.config ?? [];
    const tiers = [players, guilds][tab]?.[1];
    this.titleLabel.string = titles[tab]!;
    this.act23Lb.string = notes[tab]!;
    this.list.items = [...listOf(tiers)]
      .sort(([, a], [, b]) => a - b)
      .map(([rankUpper, rankLower, rewards]) => ({ band: { rankUpper, rankLower, rewards } }));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(RaceRankPopup, () => sampleAct(EATYE.Act23, sampleRace, {}).actId);
