import { BattleCmdQueue } from '../battle/BattleCmdQueue';
import { BattleCmdKind } from '../battle/BattleCommand';
import { TimeMgr } from '../core/time/TimeMgr';
import { TimerMgr } from '../core/time/TimerMgr';
import { BattleType } from '../data/BattleType';
import { SummonerModule } from '../player/summoner/SummonerModule';
import type { Turret } from './RiskMsg';

/** The unit in the battle that stands for the player's figure. */
const TURRET_UNIT = 1197;

/** Follows the boost by the server's clock, and keeps the battle informed. */
export class RunningBoost {
  /** In `TurretTable`; 0 is none. */
  code = 0;
  private turret?: Turret;
  private timer = 0;
  /** Of the player's figure, as the battle knows it. */
  private attack = 0;

  /** `onStart`: a new one has begun, and only a new battle can show it. Battles of some modes hear of nothing else. */
  constructor(
    private readonly onStart: () => void,
    private readonly tellsBattle = true,
  ) {}

  update(turret: Turret | undefined): void {
    this.turret = turret;
    this.check();
  }

  stop(): void {
    TimerMgr.Ins.remove(this.timer);
    this.timer = 0;
    this.turret = undefined;
    this.code = 0;
  }

  onSummonerChanged(): void {
    if (attackOfSummoner() !== this.attack) this.tellBattle();
  }

  private check(): void {
    const { code, endDt } = this.turret ?? { code: 0, endDt: 0 };
    const running = endDt > TimeMgr.Ins.serverTime() ? code : 0;
    const isNew = running > 0 && running !== this.code;
    this.code = running;
    if (!isNew) {
      this.tellBattle();
      return;
    }
    this.onStart();
    TimerMgr.Ins.remove(this.timer);
    this.timer = TimerMgr.Ins.loop(1, () => this.check());
  }

  private tellBattle(): void {
    if (!this.tellsBattle) return;
    const attack = attackOfSummoner();
    this.attack = attack;
    const args = { id: TURRET_UNIT, attack, code: this.code };
    BattleCmdQueue.Ins.push(BattleType.Risk, { type: BattleCmdKind.SetAttack, args });
  }
}

const attackOfSummoner = () => Number(SummonerModule.Ins.info?.attack ?? 0);
