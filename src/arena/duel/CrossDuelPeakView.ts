import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { RankSubType, RankType } from '../../data/RankType';
import type { RankEntry } from '../../net/records/RankEntry';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { RankItem } from '../../ui/common/rank/RankItem';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { RankModule } from '../rank/RankModule';
import { RankTopItem } from '../rank/RankTopItem';

const podium = [1, 2, 3];
const powerOf = ({ playerBaseInfo }: RankEntry) => NumFormat.formatNum(playerBaseInfo?.power, '战力：');

/** The best of the highest division: three on a podium, all others in a list. */
@RegisterClass('CrossDuelPeakView')
export class CrossDuelPeakView extends View {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly places = podium.map(rank => this.c(`player${rank}`, RankTopItem));
  private readonly powers = podium.map(rank => this.c(`power${rank}`, GameLabel));
  private readonly others = this.c('others', ScrollListView<RankItem>);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    this.show([]);
    RankModule.Ins.requestRank(RankType.CrossDuelPeakRank, RankSubType.Zero, 0, ({ ranks = [] }) => {
      if (this.isFocus) this.show(ranks);
    });
  }

  private show(entries: readonly RankEntry[]): void {
    podium.forEach((rank, i) => {
      const entry = entries.findLast(each => each.rank === rank);
      this.places[i]!.data = { entry, keyPrefix: '积分：' };
      this.powers[i]!.string = entry ? powerOf(entry) : '';
    });
    const others = entries.filter(({ rank }) => !podium.includes(rank));
    this.others.updateItems(others.map(entry => ({ entry, keyString: '积分', decorateRichTextFunc: powerOf })));
  }
}
