/*
 * Shows a closed way of stones with rewards on or beside it, and plays throws of the dice there.
 * show() builds the board for a config and places the figure, and it has to come before play(),
 * because the layout is read from that config. play() chains callbacks throw by throw: the die
 * rolls, the walker moves, its onArrive starts an effect where one is due, and then the next throw
 * follows. Hiding the panel cuts this chain by dropping the callbacks, so onEnd isn't called then.
 */
import { ResPath } from '../../../core/res/ResPath';
import { instantiate } from '../../../engine/instantiate';
import type { PointLike } from '../../../engine/math';
import { SummonerRankRules } from '../../../player/summoner/SummonerRankRules';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { BoardRewardCell, BoardRewardVo } from './BoardRewardCell';
import { BoardRoleVo, BoardWalker } from './BoardWalker';
import { gridToLocal, layoutOf } from './lapBoardLayouts';
import type { LapCell, LapConfig } from './laps';

/**
 * Three times 400, so 1200 units a second.
 */
const QUICK = 3 * BoardWalker.SPEED;
const FACES = [1, 2, 3, 4, 5, 6];
const picture = (name: string) => ResPath.extPath('lapBoard', name);

/** A way that ends where it begins, with the player's figure on it. */
export class LapBoard extends NodePanel {
  private readonly ground = this.c('ground', GameSprite);
  private readonly scenery = this.g('scenery');
  private readonly stones = this.g('stones');
  private readonly stone = this.g('stone');
  private readonly rewards = this.g('rewards');
  private readonly cell = this.g('cell');
  private readonly figures = this.g('figures');
  private readonly figure = this.g('figure');
  private readonly die = this.c('die', SpinePlayer);
  private readonly arrival = this.c('arrival', SpinePlayer);
  private readonly walker = new BoardWalker();
  /** By place. */
  private cells = new Map<number, BoardRewardCell>();
  /**
   * Compared by identity in show(): the same object keeps its stones and cells, while an equal
   * copy builds them anew.
   */
  private config?: LapConfig;
  /** Where the figure stands, or will stand next. */
  private pos = 0;
  /**
   * True from play() until its last callback or rest(). In between show() returns at once, so new
   * data can't pull the figure off its way.
   */
  private isMoving = false;

  protected override onInit(): void {
    this.walker.init(new BoardRoleVo(), this.figure, this.figures);
  }

  protected override onShow(): void {
    for (const cell of this.cells.values()) cell.show();
  }

  protected override onHide(): void {
    this.rest();
    // A pickup that plays on a cell is unknown to rest(). hide() drops its listener, which would
    // otherwise still call the onEnd of play().
    for (const cell of this.cells.values()) cell.hide();
  }

  /** With the figure on that place. What is on its way goes on. */
  show(config: LapConfig, pos: number): void {
    if (this.isMoving) return;
    if (config !== this.config) this.build(config);
    this.pos = pos;
    this.walker.resPath = SummonerRankRules.summonerModelPath();
    // The figure looks towards the next place. On the bridge the start is at x -60 and place 1 at
    // -125, so it faces left there; with equal x it faces right.
    this.walker.standAt(this.pointOf(pos), this.pointOf(this.after(pos)).x < this.pointOf(pos).x);
  }

  // ---------------------------------------------------------------- the board

  private get layout() {
    return layoutOf(this.config![6]);
  }

  private build(config: LapConfig): void {
    this.config = config;
    const { layout } = this;
    this.ground.source = picture(`bg_${config[6]}`);
    this.ground.node.y = layout.bgImgY ?? -60;
    this.scenery.active = layout.hasScenery ?? false;
    // Loops over a copy, so that it doesn't matter what destroying a stone does to the list of
    // children.
    for (const stone of [...this.stones.children]) stone.destroy();
    layout.loop.path.forEach((_, pos) => {
      const stone = instantiate(this.stone);
      const { x, y } = this.pointOf(pos);
      stone.setPosition(x, y);
      // A stone at y -265 gets 265 and one at -218 gets 218, so the lower one covers the upper.
      stone.zIndex = -y;
      stone.active = true;
      this.stones.addChild(stone);
    });
    for (const cell of this.cells.values()) cell.destroy();
    this.cells = new Map(config[0].map(cell => [cell[0], this.put(cell)]));
  }

  /** Whatever lies farther down is in front. */
  private put([pos, rewards, building = '']: LapCell): BoardRewardCell {
    // BoardRewardVo starts with isFloat and isShowNum true. A layout without these flags means
    // false, so both are passed on explicitly.
    const { loop, isFloat = false, isShowNum = false, buildScale = 1 } = this.layout;
    const { x, y } = gridToLocal(this.layout, loop.rewards[pos]!);
    const entity = instantiate(this.cell);
    entity.active = true;
    const cell = new BoardRewardCell();
    const vo = Object.assign(new BoardRewardVo(), { x, y, zIndex: -Math.round(y), index: pos, rewards });
    // The number of rewards decides, not the name in the config: with a single reward the path
    // stays empty, which the cell reads as "no building".
    Object.assign(vo, { building: rewards.length > 1 ? picture(building) : '', buildScale, isFloat, isShowNum });
    cell.init(vo, entity, this.rewards);
    // On a hidden panel onShow() does this later; a board rebuilt while visible gets no such call.
    if (this.isShown) cell.show();
    return cell;
  }

  private pointOf(pos: number): PointLike {
    return gridToLocal(this.layout, this.layout.loop.path[pos]!);
  }

  /**
   * The way closes here: with 24 places, 23 is followed by 0.
   */
  private after(pos: number): number {
    return (pos + 1) % this.layout.loop.path.length;
  }

  // ---------------------------------------------------------------- what the dice have shown

  /** One throw after the other. Until the figure stands still, the player can only watch. */
  play(throws: readonly number[], isQuick: boolean, onEnd: () => void): void {
    // Has to come first, since it clears isMoving and lifts the touch block, both of which are set
    // right after it.
    this.rest();
    this.isMoving = true;
    MainStateMgr.Ins.emit(MainStateEventType.TouchBlock, true, '正在前进');
    this.playNext(throws, isQuick, () => {
      this.isMoving = false;
      onEnd();
    });
  }

  /**
   * An empty list counts as a throw of 0: the walker gets an empty path, arrives on its next tick,
   * and the play ends as usual.
   */
  private playNext([steps = 0, ...others]: readonly number[], isQuick: boolean, onEnd: () => void): void {
    this.walker.onArrive = () => {
      if (others.length) this.passThrough(isQuick, () => this.playNext(others, isQuick, onEnd));
      else {
        // Touches are free again before the last effect plays, but isMoving holds until onEnd, so
        // show() still waits for that effect.
        MainStateMgr.Ins.emit(MainStateEventType.TouchBlock, false);
        if (isQuick) onEnd();
        else this.stopHere(onEnd);
      }
    };
    if (isQuick) this.walk(steps, QUICK);
    else this.roll(steps, () => this.walk(steps, BoardWalker.SPEED));
  }

  private roll(steps: number, onEnd: () => void): void {
    // For a 3, the call with 4 and "face3" gets alpha 1 and the other five get 0.
    for (const face of FACES) this.die.setAttachmentAlpha(1 + face, `face${face}`, face === steps ? 1 : 0);
    this.die.node.active = true;
    this.die.playOnce('idle', () => {
      this.die.node.active = false;
      onEnd();
    });
  }

  private walk(steps: number, speed: number): void {
    // Moves pos to the goal before the figure has taken a step. From 22 with 3 steps on 24 places
    // the path is 23, 0, 1, and pos is 1 at once. If the walk is cut short, pos still names the
    // goal.
    const path = Array.from({ length: steps }, () => {
      this.pos = this.after(this.pos);
      return this.pointOf(this.pos);
    });
    this.walker.moveTo(path, speed);
  }

  /** The figure has to go on. */
  private passThrough(isQuick: boolean, onEnd: () => void): void {
    const cell = this.cells.get(this.pos);
    if (!isQuick || !cell) this.stopHere(onEnd);
    else if (cell.isBuild) this.celebrate('start', onEnd);
    else {
      // Nobody waits for the flying copy: the next throw begins while it rises.
      cell.flyReward(this.figures);
      onEnd();
    }
  }

  private stopHere(onEnd: () => void): void {
    const cell = this.cells.get(this.pos);
    // Tested before the cells, so the start has its own effect whatever lies there.
    if (this.pos === 0) this.celebrate('idle', onEnd);
    else if (cell?.isBuild) cell.playPickup(onEnd);
    else onEnd();
  }

  private celebrate(action: 'idle' | 'start', onEnd: () => void): void {
    const { x, y } = this.pointOf(this.pos);
    this.arrival.node.setPosition(x, y);
    this.arrival.node.active = true;
    this.arrival.playOnce(action, () => {
      this.arrival.node.active = false;
      onEnd();
    });
  }

  /** Everything stops where it is. */
  private rest(): void {
    this.isMoving = false;
    // Without this and the cleared listeners below, a roll or an effect that ends later would go
    // on with the old throws.
    this.walker.onArrive = undefined;
    this.walker.stop();
    for (const effect of [this.die, this.arrival]) {
      effect.setCompletionListener(undefined);
      effect.node.active = false;
    }
    MainStateMgr.Ins.emit(MainStateEventType.TouchBlock, false);
  }
}
