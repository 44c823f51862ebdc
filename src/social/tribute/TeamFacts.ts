import { heroEntry } from '../../battle/formation/board/TeamPosItem';
import { NumFormat } from '../../core/text/NumFormat';
import { AttrId } from '../../data/AttrId';
import { HeroModule } from '../../hero/HeroModule';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Hero } from '../../net/records/Hero';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';

/** Beside a team: the first one of its highest level, and what all have together. `teamSide` makes its nodes. */
export class TeamFacts extends NodePanel {
  private readonly leader = this.c('leader', ItemIcon);
  private readonly leaderName = this.c('leaderName', GameLabel);
  private readonly lifeBox = this.g('lifeBox');
  private readonly life = this.c('life', GameLabel);
  private readonly power = this.c('power', GameLabel);

  /** `name` stands there when nobody is known. */
  show(heroes: readonly Hero[], power: string, name = ''): void {
    const highest = Math.max(...heroes.map(({ level }) => level));
    const leader = heroes.find(({ level }) => level === highest);
    this.leader.data = leader && heroEntry(leader);
    this.leaderName.string = leader ? (HeroModule.Ins.heroName(leader.code) ?? '') : name;
    const life = heroes.reduce((sum, { attrs }) => sum + (attrs?.getByKey(AttrId.Life) ?? 0), 0);
    this.lifeBox.active = life > 0;
    this.life.string = life > 0 ? `${NumFormat.formatNum(EntityConfigUtil.attrValue(AttrId.Life, life, 0))}血量` : '';
    this.power.string = power;
  }
}
