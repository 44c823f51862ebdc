import { ResPath } from '../../core/res/ResPath';
import type { Node } from '../../engine/Node';
import type { Class } from '../../engine/registry';
import { type Tween, tween } from '../../engine/tween';
import type { GameLabel } from './GameLabel';
import { GreyEffect } from './GreyEffect';
import type { MaterialEffect } from './MaterialEffect';
import { MaterialSwitch } from './MaterialSwitch';

export class NodeUtil {
  /** Of the node and everything below it. Buttons keep working. */
  static setGrey(node: Node, on: boolean): void {
    setEffect(node, GreyEffect, on);
  }

  /** The dimmed look of what can't be chosen now. The node can still be tapped. */
  static setMaterialSwitch(node: Node, on: boolean): void {
    setEffect(node, MaterialSwitch, on);
  }

  /** Stops the drawing only: layouts, tweens and touches go on. */
  static setNodeVisible(node: Node, on: boolean): void {
    node.hiddenByView = !on;
  }

  /** Fades out and in again, without end. The caller starts it. */
  static blink(node: Node, seconds: number): Tween<Node> {
    return tween(node).to(seconds, { opacity: 0 }).to(seconds, { opacity: 255 }).repeatForever();
  }

  /**
   * Up and down around the node's place, `count` times in `seconds`; each time `decay` times weaker.
   * The caller starts it.
   */
  static shake(node: Node, seconds: number, amplitude: number, count: number, decay: number): Tween<Node> {
    const step = seconds / count;
    const shaking = tween(node);
    let at = 0;
    const moveTo = (y: number, share: number) => {
      shaking.by(step * share, { y: y - at });
      at = y;
    };
    for (let i = 0; i < count; i++) {
      moveTo(amplitude / decay ** i, 0.25);
      moveTo(-amplitude / decay ** i, 0.5);
      moveTo(0, 0.25);
    }
    return shaking;
  }

  /** By its name in the font folder. */
  static setTtfFont(fontName: string, label: GameLabel): void {
    label.source = ResPath.fontPath(`${fontName}.ttf`);
  }
}

function setEffect(node: Node, type: Class<MaterialEffect>, on: boolean): void {
  const effect = node.getComponent(type) ?? (on ? node.addComponent(type) : undefined);
  if (effect) effect.enabled = on;
}
