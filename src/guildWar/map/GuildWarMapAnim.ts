import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { ResPath } from '../../core/res/ResPath';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { BattleResult } from '../../data/BattleEnum';
import type { PointLike } from '../../engine/math';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import {
  GuildWarPhase,
  LaneActionKind,
  LaneName,
  LanePoints,
  LaneStatus,
  LaneType,
  lanes,
  ResultShownKey,
  TowerKind,
} from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import { GuildWarTowerFigure } from './GuildWarTowerFigure';
import { LaneFlyActor } from './LaneFlyActor';
import type { Team } from './PlacedVo';
import { RoundBannerView } from './RoundBannerView';

interface Lane {
  type: LaneType;
  soldiers: LaneFlyActor[];
  towers: GuildWarTowerFigure[];
}

const teams: readonly Team[] = [0, 1];
const sides = ['l', 'r'] as const;
const castlePlaces = [
  { x: -278, y: -251 },
  { x: 274, y: 217 },
] as const;
const models: Readonly<Record<LaneType, readonly [string, string]>> = {
  [LaneType.Top]: ['XB_05', 'XB_02'],
  [LaneType.Mid]: ['XB_06', 'XB_03'],
  [LaneType.Bot]: ['XB_04', 'XB_01'],
};

/** Results are told for the guild on the left. */
const hasWon = (team: Team, result?: BattleResult) => result === (team ? BattleResult.Lose : BattleResult.Win);
const hasLost = (team: Team, result?: BattleResult) => hasWon(team ? 0 : 1, result);

/**
 * Soldiers, towers and castles on the field of the guilds' war: runs the nodes of `warMap`. The window shows and hides
 * it, calls `update` every second, and announces on `GuildWarModule` when a phase begins. When the map has shown how the
 * round ends, it announces `RoundFinished` there.
 */
export class GuildWarMapAnim extends NodePanel {
  protected readonly soldierType: typeof LaneFlyActor = LaneFlyActor;
  private readonly towerLayer = this.g('towers');
  private readonly soldierLayer = this.g('soldiers');
  protected lanes: Lane[] = [];
  private castles: GuildWarTowerFigure[] = [];
  /** The server hasn't told yet how they fare. */
  private readonly unknown = new Set<Lane>();

  protected override onInit(): void {
    this.castles = teams.map(team => this.makeTower('castle', team, castlePlaces[team], TowerKind.Base));
    this.lanes = lanes.map(type => ({
      type,
      towers: teams.map(team => this.makeTower(`tower_${LaneName[type]}`, team, LanePoints[type][team])),
      soldiers: teams.map(team => this.makeSoldier(type, team)),
    }));
  }

  protected override onShow(): void {
    const onPhase = (_: unknown, [, status]: [GuildWarPhase, GuildWarPhase]) => this.begin(status);
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.PhaseChanged, onPhase);
    const isBattle = GuildWarModule.Ins.currentPhase()?.status === GuildWarPhase.Battle;
    for (const castle of this.castles) castle.changeState(isBattle ? LaneStatus.Fighting : LaneStatus.Waiting);
    for (const lane of this.lanes) this.catchUp(lane);
    this.update();
  }

  update(): void {
    for (const lane of this.unknown) this.catchUp(lane);
    const phase = GuildWarModule.Ins.currentPhase();
    if (phase?.status !== GuildWarPhase.Battle) return;
    for (const lane of this.lanes) this.settle(lane);
    this.settleRound(phase.startDt);
  }

  protected begin(phase: GuildWarPhase): void {
    const isBattle = phase === GuildWarPhase.Battle;
    const figures = [...this.castles, ...this.lanes.flatMap(({ towers, soldiers }) => [...towers, ...soldiers])];
    for (const figure of figures) figure.changeState(isBattle ? LaneStatus.Start : LaneStatus.Waiting);
    this.unknown.clear();
    if (isBattle) UIMgr.Ins.open(RoundBannerView, ViewLayerType.Window);
  }

  // ---------------------------------------------------------------- lanes

  /** Shows at once how the lane stands, without what has led there. */
  private catchUp(lane: Lane): void {
    const result = GuildWarModule.Ins.getLaneResult(lane.type);
    const status = GuildWarModule.Ins.getLaneStatus(lane.type);
    const isKnown = result !== undefined || status === LaneStatus.Start;
    if (isKnown) this.unknown.delete(lane);
    else this.unknown.add(lane);
    const shown = status === LaneStatus.Settled ? LaneStatus.Over : status;
    this.enter(lane, isKnown ? shown : LaneStatus.Waiting, result?.battleResult);
  }

  /** Once all fights are over and both soldiers have arrived. */
  private settle(lane: Lane): void {
    const isFighting = lane.soldiers.every(({ vo }) => vo.status === LaneStatus.Fighting);
    if (!isFighting || GuildWarModule.Ins.getLaneStatus(lane.type) !== LaneStatus.Settled) return;
    this.enter(lane, LaneStatus.Settled, GuildWarModule.Ins.getLaneResult(lane.type)?.battleResult);
  }

  protected enter({ towers, soldiers }: Lane, status: LaneStatus, result?: BattleResult): void {
    for (const { vo } of towers) vo.isWin = !hasLost(vo.team, result);
    for (const { vo } of soldiers) {
      vo.isWin = hasWon(vo.team, result);
      vo.action = vo.isWin ? LaneActionKind.Advance : LaneActionKind.FlyAway;
    }
    for (const figure of [...towers, ...soldiers]) figure.changeState(status);
  }

  // ---------------------------------------------------------------- the round

  /** The castle of the guild that has lost falls, the first time that the player sees it. */
  private settleRound(startDt: number): void {
    const war = GuildWarModule.Ins;
    const isDecided = lanes.every(lane => war.getLaneStatus(lane) > LaneStatus.Fighting);
    const result = isDecided && war.currentMatch()?.battleResult;
    if (!result || this.castles.some(({ vo }) => vo.status >= LaneStatus.Settled)) return;
    const isNew = UserCacheMgr.Ins.getValue(ResultShownKey) !== startDt;
    this.endRound(isNew ? LaneStatus.Settled : LaneStatus.Over, result);
    if (!isNew) return;
    UserCacheMgr.Ins.setValue(ResultShownKey, startDt);
    war.emit(GuildWarModuleEventType.RoundFinished);
  }

  protected endRound(status: LaneStatus, result: BattleResult): void {
    for (const castle of this.castles) {
      castle.vo.isWin = !hasLost(castle.vo.team, result);
      castle.changeState(status);
    }
  }

  // ---------------------------------------------------------------- figures

  private makeTower(name: string, team: Team, { x, y }: PointLike, figureKind = TowerKind.Normal): GuildWarTowerFigure {
    const vo = { name: `${name}_${sides[team]}`, x, y, team, status: -1 as const, isWin: true, figureKind };
    return new GuildWarTowerFigure(this.towerLayer, vo);
  }

  private makeSoldier(route: LaneType, team: Team): LaneFlyActor {
    const model = models[route][team];
    return new this.soldierType(this.soldierLayer, {
      name: `model_${LaneName[route]}_${sides[team]}`,
      x: 0,
      y: 0,
      team,
      status: -1,
      isWin: false,
      modelPath: ResPath.modelPath(`${model}/${model}`),
      route,
      action: LaneActionKind.None,
    });
  }
}
