import { RegisterClass } from '../../core/base/RegisterClass';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { AttrId } from '../../data/AttrId';
import { BattleCamp } from '../../data/BattleEnum';
import { skillFields } from '../../data/GameConst';
import type { EditBox } from '../../engine/components/EditBox';
import { field } from '../../engine/fields';
import { HeroTable } from '../../hero/HeroTable';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import type { BattleTestSettings } from '../BattleTestSettings';
import type { BattleUnitInfo } from '../BattleUnitInfo';
import { AiMode, EntityKind, TorchEntityId } from '../BattleViewEnum';
import { roundLimit } from '../roundLimit';
import type { BattleWorldRunner } from '../view/scene/BattleWorldRunner';
import { LocalBattle } from '../view/scene/LocalBattle';
import { TrialScene } from './TrialScene';

/** By camp. */
const owners = { [BattleCamp.Attacker]: 10001, [BattleCamp.Defender]: 20001 };
const TORCH = 88888;
const LIFE = 1000;
/** With these a battle takes some rounds. */
const attrs = { [AttrId.Atk]: 500, [AttrId.Defence]: 400, [AttrId.Speed]: 110 };

/** Heroes of the developer's choice fight their own likes. */
@RegisterClass('BattleTestScene')
export class BattleTestScene extends TrialScene {
  /** "41000001,41000010" */
  @field codeBox!: EditBox;
  @field codeBtn!: ScaleButton;
  /** Any number but 0 brings the other side. */
  @field passID!: EditBox;
  @field passBtn!: ScaleButton;
  @field runner!: BattleWorldRunner;

  private battles = 0;
  /** Everything has been computed. */
  private isOver = false;

  protected get buttons() {
    return [
      [this.codeBtn, this.createUnits],
      [this.passBtn, this.createUnits],
    ] as const;
  }

  override onLoad(): void {
    super.onLoad();
    const saved = UserCacheMgr.Ins.getGlobal<BattleTestSettings>('BattleTestSettings');
    if (!saved) return;
    this.codeBox.string = saved.codes;
    this.passID.string = saved.passID;
    this.speedBox.string = saved.rate;
    this.replace.isChecked = saved.replay;
  }

  protected override createUnits(): void {
    this.clearStage();
    const { runner, render, player, context } = this;
    const uuid = `trial${++this.battles}`;
    const units = this.makeTeam(BattleCamp.Attacker);
    const torch = { code: TORCH, entityId: TorchEntityId, entityKind: EntityKind.TORCH };
    units.push(this.makeUnit({ ...torch, roleId: owners[BattleCamp.Attacker], life: LIFE })!);
    const pass = this.passID.string;
    const enemies = Number(pass) ? this.makeTeam(BattleCamp.Defender) : [];
    if (!Number(pass)) this.logLabel.string = `关卡输入有误:${pass},请写入数字`;
    units.push(...enemies);

    const end = () => {
      this.isOver = enemies.length > 0;
    };
    runner.init(new LocalBattle(player, render, context, end), AiMode.NORMAL, uuid, roundLimit());
    for (const unit of units) runner.addUnit(unit);
    this.show(uuid, units);
    render.resultListener = runner;
  }

  private makeTeam(camp: BattleCamp.Attacker | BattleCamp.Defender): BattleUnitInfo[] {
    return this.codeBox.string.split(',').flatMap((text, i) => {
      const code = Number(text);
      if (!code) {
        this.logLabel.string = `灵将id有误:${code},请写入数字`;
        return [];
      }
      const unit = this.makeUnit({ code, entityId: camp * 1000 + 101 + i, roleId: owners[camp], life: LIFE, attrs });
      if (!unit) return [];
      const row = HeroTable.get(code)!;
      unit.skills = skillFields.map(name => row[name]).filter(Boolean);
      return unit;
    });
  }

  protected override clearStage(): void {
    this.isOver = false;
    this.runner.clear();
    super.clearStage();
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.render.layer?.isDressed) this.runner.play(); // before, nobody could be seen
    if (this.isOver && this.replace.isChecked && this.player.isDone) this.createUnits();
  }

  protected override setSpeed(speed: number): void {
    super.setSpeed(speed);
    this.runner.setSpeed(speed);
  }
}
