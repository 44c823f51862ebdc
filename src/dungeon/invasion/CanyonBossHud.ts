import type { BattleSceneInfo } from '../../battle/BattleSceneInfo';
import type { BattleSideInfo } from '../../battle/BattleSideInfo';
import { BattleSceneComponent } from '../../battle/view/scene/BattleSceneComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { NumFormat } from '../../core/text/NumFormat';
import { skillFields } from '../../data/GameConst';
import { UnitAttrTable } from '../../data/tables/UnitAttrTable';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { stopTweens, tween } from '../../engine/tween';
import { HeroTable } from '../../hero/HeroTable';
import type { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { UIMgr } from '../../ui/view/UIMgr';
import { ViewEventType } from '../../ui/view/ViewEventType';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { CanyonModule } from './CanyonModule';
import { CanyonModuleEventType } from './CanyonModuleEventType';
import { bossFrom } from './waves';

/** Seconds until the field can be seen. */
const SCENE_OPENS = 0.5;

/** The next boss and its skills, and its life when it has come. */
@RegisterClass('CanyonBossHud')
export class CanyonBossHud extends BattleSceneComponent {
  @field hpBar!: ProgressBarEx;
  @field hpLabel!: Label;
  @field tipLabel!: Label;
  @field turnLabel!: Label;
  @field bossIcon!: GameSprite;
  @field skill1!: SkillTipIcon;
  @field skill2!: SkillTipIcon;
  @field skill3!: SkillTipIcon;
  @field skill4!: SkillTipIcon;

  override onEnter(): void {
    this.listen(CanyonModule.Ins, CanyonModuleEventType.InfoChanged, this.showBoss);
    this.listen(UIMgr.Ins, ViewEventType.Open, (_, [name]: [string]) => name === 'CanyonWaveView' && this.fadeIn());
    this.showBoss();
    this.fadeIn();
  }

  override onExit(): void {
    stopTweens(this.node);
  }

  private fadeIn(): void {
    const { node } = this;
    stopTweens(node);
    node.opacity = 0;
    tween(node).delay(SCENE_OPENS).to(0.3, { opacity: 255 }).start();
  }

  override onSceneInfo({ round, maxRound }: BattleSceneInfo): void {
    this.turnLabel.string = `回合${round}${maxRound > 0 ? `/${maxRound}` : ''}`;
  }

  /** Of all enemies together. The bar stays full until the boss comes. */
  override onSideInfo([, enemies]: readonly BattleSideInfo[]): void {
    if (!enemies) return;
    const { wave } = CanyonModule.Ins;
    const isBossWave = bossFrom(wave)?.wave === wave;
    const [hp, most] = isBossWave ? [enemies.sumHp, enemies.maxHp] : [1, 1];
    if (this.hpBar.maxValue !== most) this.hpBar.init(hp, most);
    else this.hpBar.curValue = hp;
    this.hpLabel.string = isBossWave ? `${NumFormat.formatNum(hp)}HP` : '';
  }

  /** Behind the last one nothing changes. */
  private showBoss(): void {
    const { wave } = CanyonModule.Ins;
    const boss = bossFrom(wave);
    if (!boss) return;
    this.tipLabel.string = boss.wave === wave ? '' : `首领：${boss.wave}波`;
    const unit = UnitAttrTable.get(boss.code);
    if (!unit) return;
    this.bossIcon.source = ResPath.iconPath(`hero/${boss.picture}`);
    const hero = HeroTable.get(unit.heroCode);
    if (hero) for (const [i, icon] of this.skillIcons.entries()) showSkill(icon, hero[skillFields[i + 1]!]);
  }

  private get skillIcons(): SkillTipIcon[] {
    return [this.skill1, this.skill2, this.skill3, this.skill4];
  }
}

function showSkill(icon: SkillTipIcon, code: number): void {
  icon.node.active = code > 0;
  if (code) icon.data = { code };
}
