import { TurretTable } from '../../../adventure/TurretTable';
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { AttrId } from '../../../data/AttrId';
import { BattleResult } from '../../../data/BattleEnum';
import { engine } from '../../../engine/Engine';
import { field } from '../../../engine/fields';
import { BattleCmdQueue } from '../../BattleCmdQueue';
import { BattleCmdKind } from '../../BattleCommand';
import type { NewBattle } from '../../BattleMsg';
import type { BattleRecord } from '../../BattleRecord';
import type { BattleRound } from '../../BattleRound';
import { AiMode, SpeedFactor, TorchEntityId } from '../../BattleViewEnum';
import { ClipDataCcStub } from '../../clips/BattleEndClip';
import { BattleClipFactory } from '../../clips/build/BattleClipFactory';
import { clip } from '../../clips/build/frameClips';
import { SkillTriggerCtx } from '../../clips/build/SkillTriggerCtx';
import { SkillStepClipData } from '../../clips/SkillStepClip';
import { TorchGuidePos } from '../../slotPositions';
import { BattleModule } from '../BattleModule';
import { BattleSceneEvent } from '../BattleSceneEvent';
import { BattleSceneMgr } from '../BattleSceneMgr';
import type { BattleStage } from '../stage/BattleStage';
import type { ActionPlayerComponent } from './ActionPlayerComponent';
import type { BattleRunner } from './BattleRunner';
import { LocalBattle } from './LocalBattle';
import { loadEffects } from './loadEffects';
import { makeBattleScene } from './makeBattleScene';
import { type Opening, openingClips } from './opening';
import { recordingOf } from './recordingOf';
import { ServerRounds } from './ServerRounds';

/** Seconds for which the battle waits until all units can be seen. */
const DRESSING_TIME = 3;
/** Seconds of show before each round. */
const ROUND_PAUSE = 1;
/** Taps a second without a boost. */
const USUAL_TAPS = 10;

/**
 * Shows a battle from its beginning to its end: the units and the opening, then the rounds that the server has sent, or
 * what is computed here. It shares its node with the stage, and hears it there.
 */
@RegisterClass('BattlePlayerComponent')
export class BattlePlayerComponent extends BaseComponent {
  @field actionPlayer?: ActionPlayerComponent;
  @field stage?: BattleStage;
  /** Computes battles here. */
  @field runner?: BaseComponent & BattleRunner;

  battleUuid = '';
  /** From the units' appearance until the result is asked for. */
  isRunning = false;
  private speed = 1;
  private multiplier = 1;
  /** The last clip is over, but others may still play. */
  private hasEnded = false;
  /** Until the opening begins. */
  private dressing = 0;
  /** What the last battle began with. */
  private opening: Opening = {};
  private rounds?: ServerRounds;
  private isLocal = false;
  private readonly context = new SkillTriggerCtx();

  override onLoad(): void {
    super.onLoad();
    TorchGuidePos.set(280, 175 - engine.screen.visible.height / 2);
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, BattleSceneEvent.Ready, this.onReady);
    this.listen(this.node, BattleSceneEvent.Start, this.onStart);
    this.listen(this.node, BattleSceneEvent.End, this.onEnd);
    this.begin();
  }

  override onDestroy(): void {
    this.battleUuid = '';
    super.onDestroy();
  }

  private get record(): BattleRecord | undefined {
    return BattleModule.Ins.getBattle(this.battleUuid);
  }

  private get startArgs() {
    return BattleModule.Ins.getStartArgs(this.battleUuid);
  }

  // ---------------------------------------------------------------- beginning

  /** The same battle again only when it is over. */
  play(uuid: string): void {
    if (uuid !== this.battleUuid) this.halt();
    this.battleUuid = uuid;
    this.begin();
  }

  private begin(): void {
    const { record, stage } = this;
    if (!this.isLive || this.isRunning || !record || !stage) return;
    this.clearStage();
    this.context.clearSkins();
    const { scene, sides, units } = makeBattleScene(record);
    for (const { entityId, modelId } of units) this.context.setSkin(entityId, modelId);
    loadEffects(units);
    this.isRunning = true;
    stage.setData(scene, sides, units);
    this.applySpeed();
  }

  private onReady(): void {
    this.dressing = DRESSING_TIME;
  }

  private dress(dt: number): void {
    this.dressing = this.stage?.layer?.isDressed ? 0 : this.dressing - dt;
    if (this.dressing <= 0) this.open();
  }

  private open(): void {
    const { startArgs = {}, stage } = this;
    if (!stage) return;
    for (const each of openingClips(stage.units.values(), startArgs, this.opening)) this.actionPlayer?.add(each);
    this.opening = startArgs;
  }

  /** The opening is over. */
  private onStart(): void {
    const { record } = this;
    if (!this.isRunning || !record) return;
    const isComputed = record.aiMode !== AiMode.NONE && this.startRunner(record);
    if (isComputed && record.aiMode !== AiMode.SCRIPT) return;
    if (record.totalRounds) {
      this.rounds = new ServerRounds(
        () => this.record,
        round => this.addRound(round),
        () => this.addEnd(0),
      );
    } else this.addEnd(1);
  }

  private addRound(round: BattleRound): void {
    this.actionPlayer?.add(clip(SkillStepClipData, { Duration: ROUND_PAUSE, step: round.round }));
    this.actionPlayer?.add(BattleClipFactory.buildRound(round, this.context));
  }

  private addEnd(Duration: number): void {
    this.actionPlayer?.add(clip(ClipDataCcStub, { Duration, ext: this.startArgs?.args.ext as ClipDataCcStub['ext'] }));
  }

  // ---------------------------------------------------------------- computed here

  /** False where nothing can compute: then only what the server has sent is played. */
  private startRunner({ aiMode, maxRound }: BattleRecord): boolean {
    const { runner, stage, actionPlayer } = this;
    if (!runner || !stage || !actionPlayer) return false;
    const agency = new LocalBattle(actionPlayer, stage, this.context, result => this.finishLocal(result));
    runner.init(agency, aiMode, this.battleUuid, maxRound);
    for (const unit of stage.units.values()) runner.addUnit(unit);
    const figure = stage.getUnit(TorchEntityId);
    if (figure) this.boost(figure.code, figure.enable);
    stage.resultListener = runner;
    this.isLocal = true;
    runner.play();
    return true;
  }

  private finishLocal(result: BattleResult): void {
    this.noteResult(result);
    this.actionPlayer?.add(BattleClipFactory.wait(0.5 + (this.startArgs?.args.delay ?? 0)));
    this.addEnd(0);
  }

  private noteResult(result: BattleResult): void {
    const { record, stage } = this;
    if (record && stage) {
      record.battleResult = result;
      for (const { entityId, life } of stage.units.values()) record.endLives.set(entityId, life);
    }
    this.stopRunner();
  }

  /** What was computed here last, as a server would send a replay of it. */
  get recording(): NewBattle | undefined {
    const { record, runner } = this;
    const fought = record?.aiMode === AiMode.SCRIPT ? undefined : runner?.fought;
    return record && fought && recordingOf(record, fought);
  }

  private stopRunner(): void {
    this.runner?.stop();
    this.isLocal = false;
  }

  /** How fast the battle runs, and how fast the player's figure strikes. */
  private boost(code: number, isAuto: boolean): void {
    const { speedUp = 100, shotsPerSecond = USUAL_TAPS } = TurretTable.get(code) ?? {};
    const auto = code > 0 && isAuto;
    this.stage?.setEnable(TorchEntityId, auto);
    this.setSpeed(speedUp / 100);
    this.runner?.setAuto(auto);
    this.runner?.setCmdInterval(SpeedFactor / shotsPerSecond);
  }

  /** Also between two battles, or the next one would begin with old strikes. */
  private takeCommands(runner: BattleRunner): void {
    const { battleType } = this.stage?.sceneInfo ?? {};
    if (battleType === undefined) return;
    const queue = BattleCmdQueue.Ins;
    for (let command = queue.shift(battleType); command; command = queue.shift(battleType)) {
      const { attack, code, pos } = command.args;
      if (command.type === BattleCmdKind.Move) runner.sendPos(pos as { x: number; y: number });
      else {
        runner.setAttrBase(TorchEntityId, AttrId.Atk, Number(attack));
        this.boost(Number(code), this.stage?.getUnit(TorchEntityId)?.enable ?? false);
      }
    }
  }

  // ---------------------------------------------------------------- going on

  override update(dt: number): void {
    const { runner } = this;
    if (runner) this.takeCommands(runner);
    if (!this.isRunning) return;
    const isIdle = this.actionPlayer?.isDone ?? true;
    this.rounds?.tick(dt, isIdle);
    if (this.dressing > 0) this.dress(dt);
    if (this.hasEnded && isIdle) this.handOver();
    else if (this.isLocal && runner && !runner.progressing) {
      this.noteResult(BattleResult.Lose);
      this.handOver();
    }
  }

  private onEnd(): void {
    if (this.isRunning) this.hasEnded = true;
  }

  private handOver(): void {
    this.halt();
    BattleSceneMgr.Ins.endBattle(this.battleUuid);
  }

  setSpeed(speed: number): void {
    this.speed = speed;
    this.applySpeed();
  }

  setSpeedMultiplier(multiplier: number): void {
    this.multiplier = multiplier;
    this.applySpeed();
  }

  private applySpeed(): void {
    if (!this.battleUuid) return;
    const speed = this.speed * SpeedFactor * this.multiplier;
    this.stage?.setSpeed(speed);
    this.runner?.setSpeed(speed);
  }

  /** Without it the battle goes on in silence. */
  setFocus(focused: boolean): void {
    if (focused) this.stage?.unmute();
    else this.stage?.mute();
  }

  // ---------------------------------------------------------------- ending

  /** Straight to the result. */
  skip(): void {
    if (!this.isRunning) return;
    this.halt(); // clips that are dropped announce the start or the end
    this.actionPlayer?.reset();
    this.stage?.skip();
    BattleSceneMgr.Ins.endBattle(this.battleUuid);
  }

  /** The player goes. */
  onExit(): void {
    BattleSceneMgr.Ins.closeBattle(this.battleUuid);
  }

  /** Nothing that was begun goes on. */
  private halt(): void {
    this.isRunning = false;
    this.hasEnded = false;
    this.dressing = 0;
    this.rounds = undefined;
    this.stopRunner();
  }

  private clearStage(): void {
    this.halt();
    this.actionPlayer?.reset();
    this.stage?.reset();
    this.runner?.reset();
    this.context.reset();
  }

  reset(): void {
    this.clearStage();
    this.opening = {};
  }

  clear(): void {
    this.halt();
    this.actionPlayer?.clear();
    this.stage?.clear();
    this.runner?.clear();
    this.context.reset();
    this.opening = {};
  }
}
