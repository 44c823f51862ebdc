/*
 * Shows the reward bands of a ranking and, apart from them, the player's place with what it earns.
 * `refresh` writes the texts, then either takes bands and place from `dataProvider` at once or
 * asks and leaves the rest to `showAnswer`. Both ways end in `showBands`, so the list and the own
 * rewards come from the same bands.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../view/samples';
import { GameLabel } from '../../widgets/GameLabel';
import { LAST_PLACE, type RankAnswer, type RankBand, type RankBoardEntry } from './RankBoardEntry';
import { RankPanel } from './RankPanel';
import type { RankRewardDataComponent } from './RankRewardDataComponent';
import { RewardStrip } from './RewardStrip';
import { bandOf, rankBands } from './rankBands';

/** What the places of a ranking get, and what the player would get now. */
@RegisterClass('RankRewardPanel')
export class RankRewardPanel extends RankPanel<RankRewardDataComponent> {
  private readonly titleLb = this.c('titleLb', GameLabel);
  private readonly tipLb = this.c('tipLb', GameLabel);
  private readonly rankLb = this.c('rankLb', GameLabel);
  private readonly ownRewards = this.c('ownRewards', RewardStrip);

  override refresh(config = this.args): void {
    this.titleLb.string = config.titleStr ?? '--';
    this.tipLb.string = config.tipStr ?? '';
    // The callback does nothing: what counts is the value returned right away, and without one the
    // panel asks.
    const given = config.dataProvider?.(() => {});
    if (!given) {
      this.ask(config);
      return;
    }
    this.turnTo(config);
    this.showBands(given.bands, given.selfRank);
  }

  protected override request(config: RankBoardEntry, onAnswer: (answer?: RankAnswer) => void): void {
    const { requestFunc, rankType = 0, rankSubType = 0 } = config;
    if (requestFunc) requestFunc(rankType, rankSubType, onAnswer);
    else super.request(config, onAnswer);
  }

  protected override clear(): void {
    super.clear();
    this.rankLb.string = '';
    this.ownRewards.things = undefined;
  }

  protected override showAnswer({ rankType = 0 }: RankBoardEntry, answer: RankAnswer): void {
    // Without an own entry the place is 0, which lies below any band that starts at 1, so it earns
    // nothing.
    this.showBands(this.bands(rankType, answer), answer.selfEntry?.rank ?? 0);
  }

  protected bands(rankType: number, { refreshDt }: RankAnswer): readonly RankBand[] {
    return rankBands(rankType, refreshDt);
  }

  private showBands(bands: readonly RankBand[], rank: number): void {
    const own = bandOf(bands, rank);
    this.list.updateItems(bands.map(band => ({ band })));
    this.rankLb.string = this.placeText(rank, own);
    this.ownRewards.things = own?.rewards;
  }

  protected placeText(rank: number, own?: RankBand): string {
    // Place 350 in a band from 201 reads `200+`; 150 without a band stays `150`, and 0 reads as
    // unranked.
    return own && rank > LAST_PLACE ? `${own.rankUpper - 1}+` : String(rank || '未上榜');
  }
}

export const sampleRewards = (selfRank: number): RankBoardEntry => ({
  titleStr: '伤害奖励',
  tipStr: '奖励于每日22点通过邮件发放',
  // Each band ends one before the next begins, so 4 runs to 10; the last, 201, runs to 9999, which
  // its row shows as `201-`.
  dataProvider: () => ({
    selfRank,
    bands: [1, 2, 3, 4, 11, 51, 201].map((rankUpper, i, uppers) => ({
      rankUpper,
      rankLower: (uppers[i + 1] ?? 10000) - 1,
      rewards: [1, 2, 4, 2, 1].slice(i % 4).map(code => [1, code, 1000 - 100 * i]),
    })),
  }),
});

sampleArgs(RankRewardPanel, () => sampleRewards(350));
