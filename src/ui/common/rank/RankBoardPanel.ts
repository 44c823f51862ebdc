import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { RankType } from '../../../data/RankType';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { RankEntry } from '../../../net/records/RankEntry';
import { sampleArgs } from '../../view/samples';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import type { RankAnswer, RankBoardEntry } from './RankBoardEntry';
import { RankItem, type RankRowData } from './RankItem';
import { RankPanel } from './RankPanel';
import { rankPort } from './rankPort';

/** Of the list; without the player's own place below it there is more room. */
const HEIGHT = 664;
const FULL_HEIGHT = 780;

/** A ranking, and below it the player's own place. */
@RegisterClass('RankBoardPanel')
export class RankBoardPanel extends RankPanel<RankItem> {
  private readonly banner = this.c('banner', GameSprite);
  private readonly titleLb = this.c('titleLb', GameLabel);
  private readonly selfRow = this.c('selfRow', RankItem);

  override refresh(config = this.args): void {
    const { getTitle, getBgPath } = config;
    this.titleLb.string = getTitle?.() || '排行榜';
    this.banner.source = getBgPath?.() || ResPath.uiPath('banner_rank');
    this.ask(config);
  }

  protected override request(config: RankBoardEntry, onAnswer: (answer?: RankAnswer) => void): void {
    if (config.dataProvider) config.dataProvider(onAnswer);
    else super.request(config, onAnswer);
  }

  protected override clear(): void {
    super.clear();
    this.selfRow.node.active = false;
  }

  protected override showAnswer(config: RankBoardEntry, answer: RankAnswer): void {
    const selfEntry = answer.selfEntry ?? ProtoCodec.create(RankEntry, { playerBaseInfo: rankPort.player() });
    const hasSelf = hasPlace(config.rankType, selfEntry) && !config.hideSelfFunc?.({ ...answer, selfEntry });
    this.selfRow.node.active = hasSelf;
    this.list.node.height = hasSelf ? HEIGHT : FULL_HEIGHT;
    if (hasSelf) this.selfRow.data = { ...rowOf(config, selfEntry), isSelf: true, showCheckFunc: config.showCheckFunc };
    this.list.updateItems((answer.ranks ?? []).map(entry => rowOf(config, entry)));
  }
}

/** A player without a guild has no place among guilds. One who has left theirs keeps only its glory. */
function hasPlace(rankType: number | undefined, { guildBrief }: RankEntry): boolean {
  if (rankType === RankType.RaceGloryRank) return guildBrief !== undefined;
  const isOfGuilds = rankType === RankType.GuildRank || rankType === RankType.SnowmanScoreRank;
  return !isOfGuilds || (guildBrief !== undefined && rankPort.isInGuild());
}

function rowOf(config: RankBoardEntry, entry: RankEntry): RankRowData {
  const { rankTypeTxt, showServerNum, formatKeyFunc, decorateRichTextFunc, decorateRiseFunc, headClickFunc } = config;
  const look = { showServerNum, formatKeyFunc, decorateRichTextFunc, decorateRiseFunc, headClickFunc };
  return { ...look, entry, keyString: rankTypeTxt };
}

sampleArgs(RankBoardPanel, () => {
  const names = ['云中客', '逍遥散人', '一个名字特别特别长的玩家'];
  const entries = Array.from({ length: 30 }, (_, i) =>
    ProtoCodec.create(RankEntry, {
      rank: i + 1,
      key: 9876543 / (i + 1),
      playerBaseInfo: {
        roleId: 100001 + i,
        name: names[i % 3],
        level: 80 - i,
        avatar: `head_${1001 + i}`,
        serverNo: 12,
      },
    }),
  );
  return {
    rankTypeTxt: '战力',
    showServerNum: true,
    showCheckFunc() {},
    dataProvider(onAnswer) {
      onAnswer({ ranks: entries, selfEntry: ProtoCodec.create(RankEntry, { ...entries[0], rank: 0, key: 1200 }) });
      return undefined;
    },
  };
});
