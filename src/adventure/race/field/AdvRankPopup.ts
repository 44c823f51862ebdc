import { RankModule } from '../../../arena/rank/RankModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { readJson } from '../../../core/base/readJson';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { NumFormat } from '../../../core/text/NumFormat';
import { RankSubType, RankType } from '../../../data/RankType';
import type { RankEntry } from '../../../net/records/RankEntry';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { RankItem, type RankRowData } from '../../../ui/common/rank/RankItem';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleContest } from '../sampleContest';

/** Seconds that a ranking stays good. */
const MAX_AGE = 60;

/** Who has come how far in the contest. */
@RegisterClass('AdvRankPopup')
export class AdvRankPopup extends PopupView {
  private readonly list = this.c('list', ScrollListView<RankItem>);
  private readonly own = this.c('own', RankItem);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    this.own.node.active = false;
    RankModule.Ins.requestRank(RankType.AdvRaceRank, RankSubType.Zero, MAX_AGE, ({ err, ranks = [], selfEntry }) => {
      if (err || !this.isFocus) return;
      this.own.node.active = selfEntry !== undefined;
      if (selfEntry) this.own.data = { ...rowOf(selfEntry), isSelf: true };
      this.list.updateItems(ranks.map(rowOf));
    });
  }
}

const rowOf = (entry: RankEntry): RankRowData => ({
  entry,
  keyString: '关卡',
  formatKeyFunc: stage => `${stage}关`,
  decorateRichTextFunc: powerOf,
});

function powerOf({ additionInfo }: RankEntry): string {
  const { power } = readJson<{ power?: number }>(additionInfo, 'A power in the ranking of the contest') ?? {};
  return `战力：${NumFormat.formatNum(Number(power) || 0)}`;
}

sampleArgs(AdvRankPopup, () => void sampleContest());
