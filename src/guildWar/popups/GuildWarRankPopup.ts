import { RankModule } from '../../arena/rank/RankModule';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { RankSubType, RankType } from '../../data/RankType';
import { GuildPopupBase } from '../../guild/GuildPopupBase';
import { sampleGuilds } from '../../guild/sampleGuild';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RankEntry } from '../../net/records/RankEntry';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { RankItem } from '../../ui/common/rank/RankItem';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { serverAndPower } from '../warBoards';

/** Seconds. Whoever opens the window has just asked for the ranking. */
const MAX_AGE = 10;

/** The guilds of the division: three on the podium, and the others. */
@RegisterClass('GuildWarRankPopup')
export class GuildWarRankPopup extends GuildPopupBase {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly top = [1, 2, 3].map(place => this.c(`top_${place}_gp`, RankItem));
  private readonly vacancies = [1, 2, 3].map(place => this.g(`vacant${place}`));
  private readonly list = this.c('ranks', ScrollListView<RankItem>);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    RankModule.Ins.requestRank(RankType.GuildWarRank, RankSubType.Zero, MAX_AGE, ({ ranks }) => {
      if (ranks?.length && this.isFocus && this.isLoaded) this.showRanks(ranks);
    });
  }

  private showRanks(ranks: readonly RankEntry[]): void {
    for (const [i, item] of this.top.entries()) {
      const entry = ranks[i];
      item.node.active = entry !== undefined;
      this.vacancies[i]!.active = !entry;
      if (!entry) continue;
      item.data = {
        entry,
        keyString: '战力',
        decorateRichTextFunc: ({ guildBrief }) => NumFormat.formatNum(guildBrief?.power),
        formatKeyFunc: score => `积分：${score}`,
      };
    }
    const others = ranks.slice(this.top.length);
    this.list.updateItems(others.map(entry => ({ entry, keyString: '积分', decorateRichTextFunc: serverAndPower })));
  }
}

sampleArgs(GuildWarRankPopup, () => {
  const ranks = sampleGuilds.map((guild, i) =>
    ProtoCodec.create(RankEntry, {
      rank: i + 1,
      key: 18 - 2 * i,
      guildBrief: { ...guild, num: 30 - i, serverName: '青云' },
    }),
  );
  RankModule.Ins.requestRank = (_type, _subType, _maxAge, then) => then?.({ ranks });
  return undefined;
});
