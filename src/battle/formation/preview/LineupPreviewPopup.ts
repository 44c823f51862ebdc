/*
 * Shows both sides before a fight, with a target or a picture between them, a description and the
 * rewards. On refresh the enemy comes from the arguments, either as another player or as a list of
 * monsters, and both end up as a head, a power and heroes on a board. The own side is read from
 * RoleModule and HeroModule instead and is drawn again at each HeroesChanged, so it stays current
 * while the window is open. The fight itself is left to the caller's onFight.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { NumFormat } from '../../../core/text/NumFormat';
import { UnitAttrTable } from '../../../data/tables/UnitAttrTable';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { RoleModule } from '../../../player/RoleModule';
import type { PlayerInfo } from '../../../player/RoleMsg';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ImageRichText } from '../../../ui/widgets/ImageRichText';
import { lineupFromMonsters } from '../../SlotLineup';
import { unitModel } from '../../unitModel';
import { TeamHeroItem } from '../board/TeamHeroItem';

/** Monsters: each entry begins with one of `UnitAttrTable`, and they stand in the order of the list. */
interface MonsterSide {
  creeps: readonly (readonly number[])[];
  /**
   * Shown as given and not summed up from the creeps. Left out, it counts as 0.
   */
  power?: number;
}

interface LineupPreviewArgs {
  /** Kind, code and amount, which some tables have as texts. */
  rewards?: readonly (readonly (number | string)[])[];
  /** False: without their numbers. */
  rewardFlag?: boolean;
  rewardTitle?: string;
  /**
   * The two kinds are told apart by the key info alone, so a monster side must never carry one.
   */
  enemy: MonsterSide | { info: PlayerInfo };
  /**
   * Without it the fight button does nothing and the window stays open.
   */
  onFight?(): void;
  /** What is to be reached, in place of the picture between the two sides. */
  target?: number;
  targetImg?: string;
  /** May hold markup. */
  desc?: string;
}

/** Both sides before a fight. */
@RegisterClass('LineupPreviewPopup')
export class LineupPreviewPopup extends PopupView<LineupPreviewArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly enemyHead = this.c('enemyHead', HeadIconComponent);
  private readonly enemyTeam = this.c('enemyTeam', TeamHeroItem);
  private readonly enemyPower = this.c('enemyPower', GameLabel);
  private readonly ownHead = this.c('ownHead', HeadIconComponent);
  private readonly ownTeam = this.c('ownTeam', TeamHeroItem);
  private readonly ownPower = this.c('ownPower', GameLabel);
  private readonly targetImg = this.c('targetImg', GameSprite);
  private readonly targetBox = this.g('targetBox');
  private readonly target = this.c('target', GameLabel);
  private readonly rewardBox = this.g('rewardBox');
  private readonly rewardTitle = this.c('rewardTitle', GameLabel);
  private readonly rewards = this.c('rewards', ScrollListView<ItemIcon>);
  private readonly desc = this.c('desc', ImageRichText);
  private readonly teamBtn = this.c('teamBtn', ColorBtn);
  private readonly fightBtn = this.c('fightBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.teamBtn, TouchEventType.Click, () => UIMgr.Ins.open('TeamEditView', ViewLayerType.Window));
    this.listen(this.fightBtn, TouchEventType.Click, () => {
      // Read at the click, so the callback belongs to the latest arguments. It runs before the
      // window closes, and if it throws, the window stays.
      const { onFight } = this.args;
      if (!onFight) return;
      onFight();
      this.close();
    });
    // Only the own side is redrawn, as nothing in the enemy or the rewards depends on the player's
    // heroes.
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, this.showOwn);
  }

  override refresh(): void {
    const { enemy, target, targetImg = 'ui/team/vs', desc = '' } = this.args;
    this.showOwn();
    if ('info' in enemy) this.showPlayer(enemy.info);
    else this.showMonsters(enemy);
    // A target of 0 counts as none: the box is hidden and the picture keeps its place. With 88 the
    // box shows the number and the picture loses its source.
    this.targetBox.active = Boolean(target);
    this.target.string = NumFormat.formatNum(target);
    this.targetImg.source = target ? '' : targetImg;
    this.desc.string = desc;
    this.desc.node.active = desc !== '';
    this.showRewards();
  }

  private showOwn(): void {
    const { info } = RoleModule.Ins;
    this.ownHead.data = { base: info };
    this.ownPower.string = NumFormat.formatNum(info?.power);
    this.ownTeam.showHeroes(HeroModule.Ins.placedHeroes());
  }

  private showPlayer({ base, heroes = [] }: PlayerInfo): void {
    this.enemyHead.data = { base };
    this.enemyPower.string = NumFormat.formatNum(base?.power);
    // Entries with code 0 hold no hero. Of five entries with one such, four reach the board.
    this.enemyTeam.showHeroes(heroes.filter(({ code }) => code));
  }

  /** The first one stands for all. */
  private showMonsters({ creeps, power = 0 }: MonsterSide): void {
    // An empty list or an unknown unit isn't an error: the defaults leave the head without name
    // and avatar, at level 0.
    const { heroCode = 0, level = 0 } = UnitAttrTable.get(creeps[0]?.[0] ?? 0) ?? {};
    const { name = '', avatar = '' } = unitModel(heroCode) ?? {};
    this.enemyHead.data = { base: { roleId: 0, name, level, power, avatar, frame: '' } };
    this.enemyPower.string = NumFormat.formatNum(power);
    // The lineup counts positions from 0 and the board from 1, so the unit at 0 goes to position
    // 1. The spread makes new objects and leaves those of the lineup as they are.
    this.enemyTeam.showHeroes(lineupFromMonsters(creeps).list.map(unit => ({ ...unit, pos: unit.pos + 1 })));
  }

  private showRewards(): void {
    // The line break in the default title sets its two characters one above the other, since the
    // title stands to the left of the list.
    const { rewards = [], rewardFlag = true, rewardTitle = '奖\n励' } = this.args;
    this.rewardBox.active = rewards.length > 0;
    this.rewardTitle.string = rewardTitle;
    // Texts from tables become numbers here: ['3', '30000001', '5'] gives kind 3, code 30000001,
    // num 5. With rewardFlag false the num is 0.
    this.rewards.items = rewards.map(([kind, code, num]) => ({
      kind: Number(kind),
      code: Number(code),
      num: rewardFlag ? Number(num) : 0,
    }));
  }
}

sampleArgs(LineupPreviewPopup, () => ({
  rewards: [
    [3, '30000001', 5],
    [3, 30000002, 10],
  ],
  enemy: { creeps: [[901005], [902010], [903010], [904010]], power: 98_765 },
  // Even an empty function matters: with it the fight button closes the window.
  onFight: () => {},
}));
