import { lifeOf } from '../../battle/formation/board/lifeOf';
import { heroEntry } from '../../battle/formation/board/TeamPosItem';
import { ResPath } from '../../core/res/ResPath';
import { HeroModule } from '../../hero/HeroModule';
import type { Hero } from '../../net/records/Hero';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';

/** Beside a team: the first one of its highest level, and what all have together. `teamSide` makes its nodes. */
export class TeamFacts extends NodePanel {
  private readonly leader = this.c('leader', ItemIcon);
  private readonly tribute = this.c('tribute', GameSprite);
  private readonly leaderName = this.c('leaderName', GameLabel);
  private readonly lifeBox = this.g('lifeBox');
  private readonly life = this.c('life', GameLabel);
  private readonly power = this.c('power', GameLabel);

  /** `tribute` stands there when nobody holds it. */
  show(heroes: readonly Hero[], power: string, tribute?: { name: string; icon: string }): void {
    const highest = Math.max(...heroes.map(({ level }) => level));
    const leader = heroes.find(({ level }) => level === highest);
    this.leader.data = leader && heroEntry(leader);
    this.leaderName.string = leader ? (HeroModule.Ins.heroName(leader.code) ?? '') : (tribute?.name ?? '');
    this.tribute.source = tribute && !leader ? ResPath.iconPath(tribute.icon) : '';
    const life = lifeOf(heroes);
    this.lifeBox.active = life !== '';
    this.life.string = life;
    this.power.string = power;
  }
}
