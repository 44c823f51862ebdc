import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { EffectTipItem } from './EffectTipItem';

/** Seconds until the characters flash up, and as long the text then stands still. */
const PAUSE = 0.2;
const FADE_TIME = 0.3;
/** From one character to the next. */
const CHARACTER_WIDTH = 48;
const FLASH = 'shine_white';
const FLASH_SCALE = 0.4;

/** Reveals a number: each of its characters flashes up, and then they are there. */
@RegisterClass('NumberRevealTip')
export class NumberRevealTip extends EffectTipItem<string | number> {
  /** Behind everything, and in front of it. */
  @field back!: SpinePlayer;
  @field front!: SpinePlayer;
  @field characters!: Node;
  @field label!: Label;

  override show(value: string | number, onDone: () => void): void {
    const text = String(value);
    this.unscheduleAll();
    stopTweens(this.label.node);
    this.hideCharacters();
    this.label.node.active = false;
    this.label.string = text;
    this.front.setCompletionListener(undefined); // it may still be about to reveal the number before
    let running = 2;
    const end = () => {
      if (--running === 0) onDone();
    };
    this.back.playOnce('idle', end);
    this.scheduleOnce(() => {
      for (let i = 0; i < text.length; i++) this.flash(i, (i - (text.length - 1) / 2) * CHARACTER_WIDTH);
      this.front.playOnce('idle', () => this.reveal(end));
    }, PAUSE);
  }

  private flash(index: number, x: number): void {
    const { characters } = this;
    const node = characters.children[index] ?? new Node('character');
    if (!node.parent) characters.addChild(node);
    node.x = x;
    node.scale = FLASH_SCALE;
    node.active = true;
    const player = node.getComponent(SpinePlayer) ?? node.addComponent(SpinePlayer);
    player.source = ResPath.effectPath(FLASH);
    player.play('idle', false, true);
  }

  private reveal(onGone: () => void): void {
    const { node } = this.label;
    this.hideCharacters();
    node.active = true;
    node.opacity = 255;
    tween(node).delay(PAUSE).to(FADE_TIME, { opacity: 0 }).call(onGone).start();
  }

  private hideCharacters(): void {
    for (const node of this.characters.children) node.active = false;
  }
}
