import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { PointLike } from '../../engine/math';
import { stopTweens, tween } from '../../engine/tween';
import type { HeroSpine } from '../../hero/model/HeroSpine';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { type SpinePlayer, SpineQualityType } from '../../ui/widgets/SpinePlayer';
import { bossAt } from './cellFacts';
import { MineCellKind } from './MineClearanceEnum';
import { MineClearanceModule } from './MineClearanceModule';

const SLABS = 6;
/** Where the boss stands, and where it comes from. */
const BOSS_Y = -38;
const SKY = 1680;
/** Seconds. */
const FALL = 0.6;
const FLIGHT = 0.4;
/** How far above the board a blast rises, and how far it swings aside. */
const ARC = 300;

/** One cell of the tomb, as the module knows it: a slab, or what was below. */
@RegisterClass('MineClearanceCell')
export class MineClearanceCell extends BaseComponent {
  @field picture!: GameSprite;
  /** How many mines are hidden around it. */
  @field mines!: Label;
  @field boss!: HeroSpine;
  @field turning!: SpinePlayer;
  @field blast!: SpinePlayer;
  pos = 0;
  /** The slab is gone, also for the player's eyes. */
  isOpen = false;
  /** It is about to turn over. */
  isTurning = false;
  /** What is seen, in `MineEventTable`. */
  private eventId = 0;

  /** Something comes down on it, or flies from it. */
  get isMoving(): boolean {
    return this.blast.node.active || this.boss.node.y !== BOSS_Y;
  }

  /** Something is there that the player hasn't seen yet. */
  get isOutdated(): boolean {
    const { record, isOpen, eventId } = this;
    return record?.isTurn === true && (!isOpen || record.eventId !== eventId);
  }

  private get record() {
    return MineClearanceModule.Ins.cells.get(this.pos);
  }

  show(): void {
    this.rest();
    const { record, pos, boss } = this;
    const kind = MineClearanceModule.Ins.kindAt(pos);
    this.isOpen = record?.isTurn ?? false;
    this.eventId = record?.eventId ?? 0;
    const hasBoss = this.isOpen && kind === MineCellKind.Boss && !record!.isPass;
    boss.node.active = hasBoss;
    boss.spineQuality = SpineQualityType.LOW;
    if (hasBoss) boss.code = bossAt(pos);
    this.picture.source = this.isOpen
      ? this.contentOf(kind)
      : ResPath.uiPath(`mine/tomb_slab_${3 + ((pos * 5) % SLABS)}`);
    this.showMines();
  }

  private contentOf(kind: MineCellKind): string {
    if (kind === MineCellKind.Box && !this.record!.isPass) return ResPath.iconPath('mine/chest');
    const isExit = kind === MineCellKind.Exit && !MineClearanceModule.Ins.hasEnded;
    return isExit ? ResPath.uiPath('mine/tomb_stairs') : '';
  }

  /** On bare ground only. */
  showMines(): void {
    const { pos, isOpen, record } = this;
    const { Zero, Mine, Box } = MineCellKind;
    const kind = MineClearanceModule.Ins.kindAt(pos);
    const isBare = isOpen && (kind === Zero || kind === Mine || (kind === Box && record?.isPass));
    const count = isBare ? MineClearanceModule.Ins.minesAround(pos) : 0;
    this.mines.string = count ? String(count) : '';
  }

  // ---------------------------------------------------------------- what the player sees happen

  /** After so many seconds. */
  turnOver(delay: number, onBossLanded: () => void): void {
    if (this.isTurning) return;
    this.isTurning = true;
    this.scheduleOnce(() => {
      this.show();
      playOnce(this.turning);
      if (this.boss.node.active) this.dropBoss(onBossLanded);
    }, delay);
  }

  private dropBoss(onLanded: () => void): void {
    const { node } = this.boss;
    node.y = SKY;
    tween(node)
      .to(FALL, { y: BOSS_Y })
      .call(() => {
        playOnce(this.blast);
        onLanded();
      })
      .start();
  }

  /** The mine goes off, and what it throws up comes down on a hero. `target` is a place on the screen. */
  explode(target: PointLike, onHit: () => void, onEnd: () => void): void {
    this.show();
    const { node } = this.blast;
    const { x, y } = node.parent!.toLocal(target);
    const control = { x: x < node.x ? -ARC : ARC, y: ARC };
    this.node.zIndex = 1; // it flies over the others
    playOnce(this.blast, onEnd);
    tween(node).bezier(FLIGHT, node.position, control, { x, y }).call(onHit).start();
  }

  private rest(): void {
    this.unscheduleAll();
    this.isTurning = false;
    for (const { node } of [this.boss, this.blast]) stopTweens(node);
    this.boss.node.y = BOSS_Y;
    this.blast.node.setPosition(0, 0);
    this.node.zIndex = 0;
    for (const player of [this.turning, this.blast]) {
      player.setCompletionListener(undefined);
      player.node.active = false;
    }
  }

  override onDisable(): void {
    super.onDisable();
    this.rest();
  }
}

function playOnce(player: SpinePlayer, onEnd?: () => void): void {
  player.node.active = true;
  player.playOnce('idle', () => {
    player.node.active = false;
    onEnd?.();
  });
}
