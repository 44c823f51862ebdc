import { ActModule } from '../../activity/ActModule';
import type { BattleRecord } from '../../battle/BattleRecord';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleModuleEventType } from '../../battle/view/BattleModuleEventType';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { ResPath } from '../../core/res/ResPath';
import { BattleType } from '../../data/BattleType';
import { EATYE } from '../../data/EATYE';
import { drivers } from '../../engine/drivers';
import { UIMgr } from '../../ui/view/UIMgr';
import { TeamRole, TeamUpType } from './TeamUpEnum';
import type { TeamUpModule } from './TeamUpModule';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';

const { TeamUp } = BattleType;
const RESULT_VIEW = 'TeamBattleResultView';
/** Milliseconds in which the last result closes. */
const RESULT_GAP = 200;

const isActivityOpen = () => ActModule.Ins.isActViewOpen(EATYE.Act370);
const groupOf = (uuid: string) => BattleModule.Ins.getBattle(uuid)?.groupId;

/**
 * The team's fights against its bosses. All members get them from the server when the captain begins one. The activity's
 * window shows them; while it is closed they are fought unseen, and only the captain hears of the result.
 */
export class TeamBattles {
  private isCatchingUp = false;

  constructor(private readonly teams: TeamUpModule) {}

  start(): void {
    BattleModule.Ins.setBattleConfig(TeamUp, {
      name: '组队挑战',
      resultCountdown: 10,
      ctrlArg: ResPath.prefabPath('TeamField'),
      dropOldOnOpen: false,
      onOpen: () => this.onOpen(),
      onClose() {}, // the next one may wait
      onEnd: uuid => this.onEnd(uuid),
    });
    BattleSceneMgr.Ins.on(TeamUp, this.onArrived, this);
    BattleModule.Ins.on(BattleModuleEventType.BattleRemoved, this.onRemoved, this);
  }

  stop(): void {
    BattleSceneMgr.Ins.off(TeamUp, this.onArrived, this);
    BattleModule.Ins.off(BattleModuleEventType.BattleRemoved, this.onRemoved, this);
  }

  /** It waits for the one that runs, unless that belongs to another group: then it takes its place. */
  private onArrived(): void {
    const scene = BattleSceneMgr.Ins.getScene(TeamUp);
    const isBusy = scene.isBattleRunning || scene.focused;
    const group = groupOf(scene.last);
    if (isBusy && (!group || group === groupOf(scene.current))) return;
    this.isCatchingUp = true;
    BattleSceneMgr.Ins.show(TeamUp);
    this.isCatchingUp = false;
  }

  private onRemoved(_: BattleModule, [{ battleType }]: [BattleRecord]): void {
    if (battleType !== TeamUp || this.isCatchingUp) return;
    if (BattleModule.Ins.getScene(TeamUp)?.hasBattles) BattleSceneMgr.Ins.show(TeamUp);
    else this.teams.emit(TeamUpModuleEventType.BattleClosed, TeamUp);
  }

  private onOpen(): void {
    if (isActivityOpen()) this.teams.emit(TeamUpModuleEventType.BattleOpen, TeamUp);
    else BattleSceneMgr.Ins.playUnseen(TeamUp);
  }

  private onEnd(uuid: string): boolean {
    if (!isActivityOpen() && this.teams.getTeamRole(TeamUpType.TeamChallenge) !== TeamRole.captain) return false;
    const show = () => void UIMgr.Ins.open(RESULT_VIEW, ViewLayerType.Window, { uuid });
    if (UIMgr.Ins.isOpen(RESULT_VIEW)) {
      BattleModule.Ins.emit(BattleModuleEventType.CloseResult);
      drivers.clock.setTimeout(show, RESULT_GAP);
    } else show();
    return true;
  }
}
