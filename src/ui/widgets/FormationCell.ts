import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { AttrId } from '../../data/AttrId';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import type { Component } from '../../engine/Component';
import type { Label } from '../../engine/components/Label';
import type { ProgressBar } from '../../engine/components/ProgressBar';
import { field } from '../../engine/fields';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import type { Hero } from '../../net/records/Hero';
import { NodeUtil } from './NodeUtil';
import type { SpinePlayer } from './SpinePlayer';

/** A hero on the way, with what it had on when it set out. */
export interface FormationHero {
  hero: Hero;
  isAlive: boolean;
  life: number;
  equipList?: readonly unknown[];
  runeList?: readonly unknown[];
  heroArtifactList?: readonly unknown[];
  magicalList?: readonly unknown[];
  fishList?: readonly unknown[];
  bookInfo?: unknown;
}

interface FormationSlot {
  /** None in an empty slot. */
  hero?: FormationHero;
}

/** What happened to a hero since the slot was drawn last. */
export enum HeroStateChange {
  Fallen = 1,
  Revived = 2,
}

/** Where a cell that is hit goes, step by step. */
const SHAKE = [
  [15, 17],
  [-16, 17],
  [-23, 13],
  [13, -16],
  [-15, 15],
  [12, -18],
  [-18, -20],
  [13, 20],
  [10, 10],
  [0, 0],
] as const;
const SHAKE_STEP = 0.018;
const HIT_DELAY = 0.4;

/** One place of a team whose heroes are worn down on their way: the hero, its level and the life it has left. */
@RegisterClass('FormationCell')
export class FormationCell extends BaseComponent {
  /** Marks a hero that has fallen. */
  @field onPos?: Node;
  @field icon?: Component & { data?: EntityRecord; showNum: boolean; showLevel: boolean };
  @field empty?: Node;
  @field content?: Node;
  @field bar?: ProgressBar;
  @field level?: Label;
  @field revive?: SpinePlayer;
  /** Rises from the cell when the hero is hurt. */
  @field hurt?: Label;
  private _data?: FormationSlot;
  private lost = 0;
  /** Where the content was before it began to shake. */
  private home?: PointLike;

  get data(): FormationSlot | undefined {
    return this._data;
  }

  set data(data: FormationSlot | undefined) {
    this._data = data;
    const slot = data?.hero;
    if (this.empty) this.empty.active = !slot;
    if (this.content) this.content.active = !!slot;
    if (this.onPos) this.onPos.active = slot?.isAlive === false;
    if (slot) this.showHero(slot);
  }

  /** Only a revival is shown. */
  playStateEffect(change: HeroStateChange): void {
    const { revive } = this;
    if (change !== HeroStateChange.Revived || !revive) return;
    revive.node.active = true;
    revive.setCompletionListener(() => {
      revive.node.active = false;
    });
    revive.play('idle', false, true);
  }

  /** The hit that takes so much life reaches the cell a moment later. */
  damage(lost: number): void {
    this.lost = lost;
    this.unschedule(this.showHit);
    this.scheduleOnce(this.showHit, HIT_DELAY);
  }

  override onDisable(): void {
    this.unscheduleAll();
    this.rest();
    for (const part of [this.revive, this.hurt]) if (part) part.node.active = false;
  }

  private showHero({ hero, isAlive, life }: FormationHero): void {
    const { icon, level, bar, content } = this;
    if (icon) {
      icon.showNum = false;
      icon.showLevel = false;
      icon.data = { kind: EntityType.Hero, code: hero.code, uuid: hero.uuid, originData: hero };
    }
    if (level) level.string = String(hero.level);
    const fullLife = EntityConfigUtil.attrValue(AttrId.Life, hero.attrs?.getByKey(AttrId.Life));
    if (bar) bar.progress = fullLife ? life / fullLife : 0;
    if (content) NodeUtil.setGrey(content, !isAlive);
  }

  private readonly showHit = (): void => {
    this.rest();
    const { content, hurt } = this;
    if (content) {
      const { x, y } = content;
      this.home = { x, y };
      const shaking = tween(content);
      for (const [dx, dy] of SHAKE) shaking.to(SHAKE_STEP, { x: x + dx, y: y + dy });
      shaking.start();
    }
    if (!hurt) return;
    hurt.string = `-${this.lost}`;
    hurt.fontSize = 35;
    hurt.node.color = Color.fromHex('#ff6745');
    hurt.node.setPosition(0, 50);
    hurt.node.active = true;
    tween(hurt.node)
      .by(0.5, { y: 50 })
      .call(node => {
        node.active = false;
      })
      .start();
  };

  private rest(): void {
    for (const node of [this.content, this.hurt?.node]) if (node) stopTweens(node);
    if (this.content && this.home) this.content.position = this.home;
  }
}
