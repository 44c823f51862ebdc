import { RegisterClass } from '../../core/base/RegisterClass';
import { SoundName } from '../../data/SoundName';
import { HeroSuccessPopup } from '../../hero/obtain/HeroSuccessPopup';
import { sampleArgs } from '../../ui/view/samples';
import { rankRises } from './rankRises';
import { SummonerModule } from './SummonerModule';
import { SummonerRankRules } from './SummonerRankRules';
import { sampleSummoner } from './sampleSummoner';

/** Celebrates the new rank of the player's own figure. */
@RegisterClass('SummonerRankUpResultPopup')
export class SummonerRankUpResultPopup extends HeroSuccessPopup<undefined> {
  protected override readonly sound = SoundName.Advance;

  override refresh(): void {
    const rank = SummonerModule.Ins.info?.grade ?? 0;
    this.hero.model = SummonerRankRules.summonerModelPath();
    this.heroName.string = `唤灵师+${rank}`;
    this.stars.node.active = false;
    this.showRows(rankRises(rank - 1));
  }
}

sampleArgs(SummonerRankUpResultPopup, () => sampleSummoner({ level: 35, grade: 3 }));
