import type { ShakeComponent } from '../battle/view/stage/ShakeComponent';
import { RegisterClass } from '../core/base/RegisterClass';
import { field } from '../engine/fields';
import { AudioMgr } from '../ui/audio/AudioMgr';
import { GameLogicComponent } from '../ui/clips/GameLogicComponent';
import { FADE_TIME, type StoryHud } from './StoryHud';
import { StoryMgr } from './StoryMgr';

/** Signals of a timeline that begin so name the place where the story goes on. */
const SCENES = 'bg/';

/** Where the clips of a story play. There are no units on it. */
@RegisterClass('StoryStage')
export class StoryStage extends GameLogicComponent {
  @field hud!: StoryHud;
  /** Shakes the picture. */
  @field camera!: ShakeComponent;
  private speed = 1;

  override talk(lineId: number, _isFirst: boolean, isLast: boolean, done: () => void): void {
    this.hud.talk(lineId, isLast, done);
  }

  override onClipSignal(name: string): void {
    if (name.startsWith(SCENES)) this.hud.showScene(name);
  }

  override shake(time: number, range: number, count: number, decay: number): void {
    this.camera.shake(time, range, count, decay);
  }

  override playSound(name: string): void {
    AudioMgr.Ins.playSound(name);
  }

  override coverScreen(): void {
    this.fade(255, FADE_TIME);
  }

  override fade(opacity: number, time: number, done?: () => void): void {
    this.hud.fade(opacity, time, done);
  }

  override endPlay(): void {
    this.fade(0, FADE_TIME, () => StoryMgr.Ins.endStory());
  }

  override getSpeed(): number {
    return this.speed;
  }

  override setSpeed(speed: number): void {
    this.speed = speed;
    this.hud.setSpeed(speed);
  }

  /** Straight to the end. */
  skip(): void {
    this.hud.dialogue.clear();
    this.endPlay();
  }

  clear(): void {
    this.camera.stopShake();
    this.hud.clear();
  }
}
