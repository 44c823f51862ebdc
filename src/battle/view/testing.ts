/*
 * Gives tests a game in which they play the server and move the clock themselves. Creating an
 * `Arena` enters the game, starts listening to the battles and sets up duels; then `add` pushes a
 * battle, `open` shows the scene, and `await` lets time pass until something is announced.
 * `player` and `stage` are reached through the scene and looked up anew on each access.
 */
import { BattleType } from '../../data/BattleType';
import { clock } from '../../engine/headless/drivers';
import { enterGame } from '../../testing';
import { BattleMsg, type NewBattle } from '../BattleMsg';
import type { BattleTypeConfig } from '../BattleTypeConfig';
import { BattleModule } from './BattleModule';
import { BattleModuleEventType } from './BattleModuleEventType';
import { BattleSceneMgr } from './BattleSceneMgr';
import { sampleBattle } from './sampleBattle';
import type { BattlePlayerComponent } from './scene/BattlePlayerComponent';

const { Duel } = BattleType;

/** A player who fights duels: what the server sends is shown at once. */
export class Arena {
  /**
   * As a field this runs before the body of the constructor, so the game has been entered when
   * `BattleModule.Ins` is first used there.
   */
  private readonly server = enterGame();
  /** What the battles have announced: "BattleEnding a". */
  readonly heard: string[] = [];

  constructor(config: Partial<BattleTypeConfig> = {}) {
    const { BattleEnding, BattleFinished, BattleRemoved, CloseResult } = BattleModuleEventType;
    for (const type of [BattleEnding, BattleFinished, BattleRemoved, CloseResult]) {
      // An event may bring a battle, a string or nothing. A battle is noted by its `uuid`, and
      // `trim` leaves just the bare name of the event when nothing came.
      BattleModule.Ins.on(
        type,
        (_battles: BattleModule, [what]: [string | { uuid: string } | undefined]) =>
          this.heard.push([BattleModuleEventType[type], typeof what === 'object' ? what.uuid : what].join(' ').trim()),
        this,
      );
    }
    BattleModule.Ins.setBattleConfig(Duel, { isModal: true, ...config });
  }

  /** Sent by the server. */
  add(uuid: string, change: (battle: NewBattle) => object = () => ({})): void {
    const battle = sampleBattle({ uuid, battleType: Duel, seed: 'arena' });
    // `change` has to return the fields it wants: `battle` is spread before it runs, so a field
    // assigned on it directly would not be sent.
    this.server.push(BattleMsg, 'newBattle', { ...battle, ...change(battle) } as never);
  }

  open(): this {
    BattleSceneMgr.Ins.open(Duel);
    clock.advance(1);
    return this;
  }

  get scene() {
    return BattleSceneMgr.Ins.getScene(Duel);
  }

  get player(): BattlePlayerComponent {
    return this.scene.ctrl['player']!;
  }

  get stage() {
    return this.player.stage!;
  }

  /** Seconds until the battles have announced it; at most `limit`. */
  await(event: string, limit = 200): number {
    // Looks before each step, so an event that is in `heard` already gives 0, even if it came long
    // before this call. Ask for events that can happen only once, or empty `heard` first.
    for (let seconds = 0; seconds < limit; seconds++) {
      if (this.heard.includes(event)) return seconds;
      clock.advance(1);
    }
    return Number.POSITIVE_INFINITY;
  }
}
