import { Component } from '../Component';
import { engine } from '../Engine';
import { field } from '../fields';
import { registerClass } from '../registry';
import { cancelSettle, requestSettle, SettlePhase, type Settling } from '../settle';
import { type Axis, HORIZONTAL, originIn, VERTICAL } from './axis';

/** Units, or a share of the parent's size: "10%". */
export type Distance = number | `${number}%`;

/**
 * Keeps its node at edges of the parent, or at a distance from its middle; two opposite edges stretch the node.
 * It acts when it is enabled and when the parent's size changes: in between others may move the node.
 */
export class Widget extends Component implements Settling {
  @field left?: Distance;
  @field right?: Distance;
  @field top?: Distance;
  @field bottom?: Distance;
  /** From the middle to the right. */
  @field centerX?: Distance;
  /** From the middle upwards. */
  @field centerY?: Distance;

  private isDue = false;
  private alignedIn = -1;

  override onEnable(): void {
    this.alignLater();
  }

  override parentResized(): void {
    if (this.isLive) this.alignLater();
  }

  /** Texts and layouts find their first size only after they were aligned. */
  override nodeResized(): void {
    if (this.isLive && this.alignedIn === engine.frame) requestSettle(SettlePhase.Align, this);
  }

  settle(): void {
    if (this.isDue) this.align();
    else this.place();
  }

  /** At once, also after a distance was changed. */
  align(): void {
    this.isDue = false;
    this.stretch(HORIZONTAL, this.left, this.right);
    this.stretch(VERTICAL, this.bottom, this.top);
    this.alignedIn = engine.frame;
    this.place();
    cancelSettle(SettlePhase.Align, this); // by then others may have moved or scaled the node
  }

  private alignLater(): void {
    this.isDue = true;
    requestSettle(SettlePhase.Align, this);
  }

  private stretch(axis: Axis, before: Distance | undefined, after: Distance | undefined): void {
    const { node } = this;
    if (!node.parent || before === undefined || after === undefined) return;
    const space = node.parent[axis.size];
    const scale = Math.abs(node[axis.scale]) || 1;
    node[axis.size] = Math.max(0, space - units(before, space) - units(after, space)) / scale;
  }

  private place(): void {
    this.placeAlong(HORIZONTAL, this.left, this.right, this.centerX);
    this.placeAlong(VERTICAL, this.bottom, this.top, this.centerY);
  }

  private placeAlong(axis: Axis, before?: Distance, after?: Distance, center?: Distance): void {
    const { node } = this;
    const { parent } = node;
    if (!parent) return;
    const space = parent[axis.size];
    const length = node[axis.size] * Math.abs(node[axis.scale]);
    let start: number;
    if (before !== undefined) start = units(before, space);
    else if (after !== undefined) start = space - units(after, space) - length;
    else if (center !== undefined) start = (space - length) / 2 + units(center, space);
    else return;
    node[axis.place] = start - space * parent[axis.anchor] + originIn(length, node, axis);
  }
}

function units(distance: Distance, space: number): number {
  return typeof distance === 'number' ? distance : (Number.parseFloat(distance) / 100) * space;
}

registerClass('Widget', Widget);
