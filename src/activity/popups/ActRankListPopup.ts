import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { ActRankListItem } from './ActRankListItem';
import type { ActRanks } from './actRanks';

interface ActRankListArgs {
  info: ActRanks;
  /** Of the columns. */
  nameTitle: string;
  valueTitle: string;
}

/** What everybody has added to the place of their guild. */
@RegisterClass('ActRankListPopup')
export class ActRankListPopup extends PopupView<ActRankListArgs> {
  readonly list = this.c('list', ScrollListView<ActRankListItem>);
  private readonly nameTitle = this.c('nameTitle', GameLabel);
  private readonly valueTitle = this.c('valueTitle', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh({ info, nameTitle, valueTitle }: ActRankListArgs = this.args): void {
    const ranks = [...listOf(info.ranks)].sort((a, b) => b.key - a.key);
    this.nameTitle.string = nameTitle;
    this.valueTitle.string = valueTitle;
    this.list.items = ranks.map(({ playerBrief, key }, i) => ({ name: playerBrief.name, num: key, place: i + 1 }));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(ActRankListPopup, () => ({
  info: {
    ranks: ['云中鹤', '一个名字很长的道友', '青衫客', '月下独酌', '清风'].map((name, i) => ({
      playerBrief: { roleId: i + 1, name },
      rankNo: i + 1,
      key: 128_000 - 21_500 * i,
    })),
  },
  nameTitle: '玩家名',
  valueTitle: '荣耀值',
}));
