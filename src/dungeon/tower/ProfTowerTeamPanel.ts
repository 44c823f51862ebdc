import { TeamHeroItem } from '../../battle/formation/board/TeamHeroItem';
import { type ClassHeroPickArgs, ClassHeroPickPanel } from '../../battle/formation/pick/ClassHeroPickPanel';
import { monstersAt } from '../../battle/formation/preview/monstersAt';
import { FormationModule } from '../../battle/formation/teams/FormationModule';
import { RegisterClass } from '../../core/base/RegisterClass';
import { Dictionary } from '../../core/collections/Dictionary';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { NumFormat } from '../../core/text/NumFormat';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { HeroClass } from '../../data/HeroClass';
import { Widget } from '../../engine/components/Widget';
import { HeroModule } from '../../hero/HeroModule';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { sampleArgs } from '../../ui/view/samples';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ProfTower1Table, type TowerFloorRow } from './towerTables';

interface Args extends ClassHeroPickArgs {
  /** The floor to fight for. */
  row: TowerFloorRow;
  /** On the button. */
  cost: { costIcon: string; costTxt: string };
  /** What is known of the floor. */
  onDetail(): void;
}

/** From the top of the screen: where the list of heroes begins when it covers the team. */
const UNFOLDED = 86;

/** Before a fight in a class tower: who waits there, and the tower's own team. */
@RegisterClass('ProfTowerTeamPanel')
export class ProfTowerTeamPanel extends ClassHeroPickPanel<Args> {
  override prefabUrl = ResPath.prefabPath(this.name);
  private readonly enemies = this.c('enemies', TeamHeroItem);
  private readonly fightBtn = this.c('okBtn', ColorCostBtn);
  private readonly detailBtn = this.c('detailBtn', ColorBtn);
  private readonly foldBtn = this.c('foldBtn', ColorBtn);
  private readonly listBox = this.c('listBox', Widget);
  private readonly classHint = this.g('tip');
  // the leaders of both sides, the player's own first
  private readonly icons = ['own', 'enemy'].map(side => this.c(`${side}Icon`, GameSprite));
  private readonly names = ['own', 'enemy'].map(side => this.c(`${side}Name`, GameLabel));
  private readonly powers = ['own', 'enemy'].map(side => this.c(`${side}Power`, GameLabel));
  /** Where the list begins otherwise. */
  private folded = 0;

  protected override onInit(): void {
    super.onInit();
    this.folded = Number(this.listBox.top);
    this.enemies.setFlip(true);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.detailBtn, TouchEventType.Click, () => this.args.onDetail());
    this.listen(this.foldBtn, TouchEventType.Click, this.fold);
  }

  override onOpen(): void {
    super.onOpen();
    const { row, cost } = this.args;
    const heroes = monstersAt([row.monster1, row.monster2, row.monster3, row.monster4, row.monster5]);
    this.enemies.showHeroes(heroes);
    this.showSide(1, heroes[0]?.code, row.power);
    this.showOwnSide();
    const { costNode, costIcon, costNum, label } = this.fightBtn;
    costNode!.active = true;
    costIcon!.source = cost.costIcon;
    costNum!.string = cost.costTxt;
    label!.node.y = -18;
  }

  protected override showHeroes(): void {
    super.showHeroes();
    this.showOwnSide();
  }

  private showOwnSide(): void {
    const team = this.board.posArray.flatMap(uuid => HeroModule.Ins.getHero(uuid ?? '') ?? []);
    const power = team.reduce((sum, { fightCap }) => sum + Number(fightCap), 0);
    this.showSide(0, team[0]?.code, power);
  }

  /** Whoever stands on the first position leads. */
  private showSide(side: 0 | 1, code: number | undefined, power: number): void {
    const leader = code ? EntityFactory.Ins.createByType(EntityType.Hero, code) : undefined;
    this.icons[side]!.source = leader?.icon ?? '';
    this.icons[side]!.node.active = leader !== undefined;
    this.names[side]!.string = leader?.name ?? '';
    this.powers[side]!.string = NumFormat.formatNum(power, '战力：');
  }

  /** The list takes the team's place, or gives it back. */
  private fold(): void {
    const isUnfolded = this.listBox.top === UNFOLDED;
    this.listBox.top = isUnfolded ? this.folded : UNFOLDED;
    this.listBox.align();
    this.classHint.active = isUnfolded;
    this.foldBtn.string = isUnfolded ? '展 开' : '收 起';
    this.showHeroes();
    DoubleTap.Ins.noteTurn();
  }
}

sampleArgs(ProfTowerTeamPanel, () => {
  const funcId = FeatureId.ProfTower1;
  const heros = new Dictionary<number, string>().overlay(1, '401').overlay(3, '304');
  FormationModule.Ins.setTeam(funcId, 1, { heros, power: 0 });
  return {
    funcId,
    teamId: 1,
    heroClass: [HeroClass.Warrior, HeroClass.Tank],
    row: ProfTower1Table.get(8)!,
    cost: { costIcon: 'item/tower_ticket_blue', costTxt: '7/10' },
    onDetail() {},
  };
});
