import type { BattleRecord } from '../../battle/BattleRecord';
import type { BattleStartArgs } from '../../battle/BattleStartArgs';
import { AppearKind, FieldMode } from '../../battle/BattleViewEnum';
import { HeroPosModule } from '../../battle/formation/teams/HeroPosModule';
import { HeroPosModuleEventType } from '../../battle/formation/teams/HeroPosModuleEventType';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { ResPath } from '../../core/res/ResPath';
import { BattleResult, UnitKind } from '../../data/BattleEnum';
import { BattleType } from '../../data/BattleType';
import { drivers, type TimerId } from '../../engine/drivers';
import { UIMgr } from '../../ui/view/UIMgr';
import { dressBattle, ownLives, usualLook } from '../battle/dressBattle';
import { LineupWatch } from '../battle/LineupWatch';
import { playerFigure } from '../battle/playerFigure';
import { reportWaveWon } from '../battle/reportWaveWon';
import { specialLooks } from '../battle/specialLooks';
import { waveKind } from '../stages';
import { WaveKind } from '../WaveKind';
import { AdvChapterTable } from './AdvChapterTable';
import type { AdvModule } from './AdvModule';
import { AdvModuleEventType } from './AdvModuleEventType';
import { AdvProxy } from './AdvProxy';
import { AdvSectionTable } from './AdvSectionTable';
import { AdvTurretTable } from './AdvTurretTable';
import { AdvWaveTable } from './AdvWaveTable';
import { AdvPhase, getPhase } from './advSchedule';
import { contestTeam } from './team/AdvTeamSource';

/** Milliseconds in which a chapter ends before the server hears of it. */
const CHAPTER_END = 500;

const { AdvRace } = BattleType;

/** How the waves that are about something special begin and end. */
const looks: Readonly<Partial<Record<WaveKind, Partial<BattleStartArgs>>>> = {
  ...specialLooks,
  [WaveKind.Boss]: { ...specialLooks[WaveKind.Boss], appearKind: AppearKind.RightAppear },
  [WaveKind.CrystalTower]: { ...specialLooks[WaveKind.CrystalTower], appearKind: AppearKind.RightAppear },
};

/** The contest's battles. The first one is asked for, and the server sends the next after each report. */
export class AdvBattle {
  private uuid = '';
  private readonly lineup = new LineupWatch(lineupNow, () => this.drop());
  private reportTimer?: TimerId;

  constructor(private readonly adv: AdvModule) {}

  start(): void {
    this.lineup.start();
    BattleModule.Ins.setBattleConfig(AdvRace, {
      name: '除魔竞魁',
      ctrlArg: ResPath.prefabPath('AdvBattleField'),
      jumpFun: () => this.adv.open(),
      onOpen: () => this.onOpen(),
      onClose() {},
      onEnd: uuid => this.onEnd(uuid),
    });
    BattleSceneMgr.Ins.on(AdvRace, this.onArrived, this);
    HeroPosModule.Ins.on(HeroPosModuleEventType.FuncTeamChanged, this.lineup.look, this.lineup);
  }

  stop(): void {
    this.uuid = '';
    drivers.clock.clear(this.reportTimer);
    BattleSceneMgr.Ins.off(AdvRace, this.onArrived, this);
    this.lineup.stop();
    HeroPosModule.Ins.off(HeroPosModuleEventType.FuncTeamChanged, this.lineup.look, this.lineup);
  }

  // ---------------------------------------------------------------- asking

  get isRunning(): boolean {
    return BattleSceneMgr.Ins.isBattleRunning(AdvRace);
  }

  /** Unless one runs already. */
  begin(): void {
    if (!this.isRunning) this.ask();
  }

  private ask(): void {
    this.uuid = '';
    if (getPhase() === AdvPhase.Challenging) AdvProxy.Ins.fight();
  }

  /** The running battle is no longer what the player would fight now. */
  drop(): void {
    if (BattleModule.Ins.getBattle(this.uuid)) this.ask();
  }

  /** The contest is over, and with it whatever is fought. */
  end(): void {
    const scene = BattleModule.Ins.getScene(AdvRace);
    scene?.reset();
    for (const uuid of scene?.battles ?? []) BattleSceneMgr.Ins.finishBattle(uuid);
    this.uuid = '';
  }

  // ---------------------------------------------------------------- showing

  private onArrived(_scenes: BattleSceneMgr, [uuid]: [string]): void {
    const record = BattleModule.Ins.getBattle(uuid);
    if (!record) return;
    this.uuid = uuid;
    this.dress(record);
    BattleSceneMgr.Ins.open(AdvRace);
  }

  private dress(record: BattleRecord): void {
    const { stage = 0, wave = 0, activeTurret } = this.adv.stageInfo ?? {};
    const { aiType = 1, waves } = AdvSectionTable.get(stage) ?? {};
    const { roundLimit } = AdvWaveTable.get(waves?.get(wave - 1) ?? 0) ?? {};
    const boost = AdvTurretTable.get(this.adv.turretId);
    const figure = playerFigure(AdvRace, boost && { ...boost, code: boost.id, endDt: activeTurret?.endDt ?? 0 });
    if (figure) figure.enable = false; // here it strikes only when the player does
    const start = { stage, wave, aiType, roundLimit, figure };
    const kind = waveKind(stage, wave, waves?.length ?? 0);
    if (roundLimit === undefined) dressBattle(record, start);
    else if (kind === WaveKind.Boss) {
      const boss = record.teams[1]?.units?.find(unit => unit.kind === UnitKind.Boss);
      const look = { ...looks[kind], args: { delay: boss ? 0.5 : 0 }, subtitleId: boss?.code ?? 0 };
      dressBattle(record, start, look, FieldMode.Boss);
    } else dressBattle(record, start, looks[kind] ?? usualLook(record));
  }

  /** While the player is elsewhere, it is fought unseen. */
  private onOpen(): void {
    if (UIMgr.Ins.isOpen('WaveChallengeView')) this.adv.emit(AdvModuleEventType.BattleOpen);
    else BattleSceneMgr.Ins.playUnseen(AdvRace);
  }

  // ---------------------------------------------------------------- reporting

  private onEnd(uuid: string): boolean {
    const battle = BattleModule.Ins.getBattle(uuid);
    if (!battle) return false;
    this.uuid = '';
    const { battleResult } = battle;
    if (battleResult === BattleResult.Win) this.reportWin(uuid, ownLives(battle));
    else if (getPhase() === AdvPhase.Challenging) {
      AdvProxy.Ins.report({ battleResult, taps: 0, battleUuid: '', unitLife: {} });
    }
    return false;
  }

  private reportWin(battleUuid: string, unitLife: Record<number, number>): void {
    const { stage = 0, wave = 0 } = this.adv.stageInfo ?? {};
    const { chapter = 0, waves } = AdvSectionTable.get(stage) ?? {};
    const isBoss = waveKind(stage, wave, waves?.length ?? 0) === WaveKind.Boss;
    const report = () => AdvProxy.Ins.report({ battleResult: BattleResult.Win, taps: 0, battleUuid, unitLife });
    if (isBoss && AdvChapterTable.get(chapter)?.img) this.reportTimer = drivers.clock.setTimeout(report, CHAPTER_END);
    else report();
    reportWaveWon(stage, wave, waves?.length);
  }
}

const lineupNow = () => [...contestTeam()].sort(([, a], [, b]) => a - b).join();
