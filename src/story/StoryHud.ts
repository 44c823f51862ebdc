import { BaseComponent } from '../core/base/BaseComponent';
import { RegisterClass } from '../core/base/RegisterClass';
import { ResPath } from '../core/res/ResPath';
import { field } from '../engine/fields';
import type { Node } from '../engine/Node';
import { stopTweens, type Tween, tween } from '../engine/tween';
import type { GameSprite } from '../ui/widgets/GameSprite';
import type { StoryDialogueView } from './StoryDialogueView';

/** Seconds. */
export const FADE_TIME = 0.25;

const USUAL_SCENE = 'bg/bg_story_forest';

/** What a story shows: a place that covers the game, and those who talk before it. */
@RegisterClass('StoryHud')
export class StoryHud extends BaseComponent {
  /** Both cover the game while the story is told. */
  @field masks: Node[] = [];
  @field scenery!: GameSprite;
  @field dialogue!: StoryDialogueView;
  private speed = 1;
  private fading?: Tween;
  private picture = '';

  /** At once in no time. Whoever waited for an earlier one is not told. */
  fade(opacity: number, time: number, done = () => {}): void {
    const { masks } = this;
    this.fading?.stop();
    if (time > 0) {
      this.fading = tween(this.node)
        .parallel(...masks.map(mask => tween(mask).to(time / this.speed, { opacity })))
        .call(done)
        .start();
      return;
    }
    for (const mask of masks) mask.opacity = opacity;
    done();
  }

  /** Of the pictures of the game: "bg/bg_forest". It gets dark between two places. */
  showScene(picture: string): void {
    if (picture === this.picture) return;
    const { scenery } = this;
    const darken = this.picture ? FADE_TIME : 0;
    this.picture = picture;
    stopTweens(scenery.node);
    tween(scenery.node)
      .to(darken, { opacity: 0 })
      .call(() => {
        scenery.source = ResPath.uiPath(picture);
      })
      .to(FADE_TIME, { opacity: 255 })
      .start();
  }

  /** The story may name no place. */
  talk(lineId: number, isLast: boolean, done: () => void): void {
    if (!this.picture) this.showScene(USUAL_SCENE);
    this.dialogue.showDialogue(lineId, isLast, done);
  }

  setSpeed(speed: number): void {
    this.speed = this.dialogue.speed = speed;
  }

  clear(): void {
    this.fade(0, 0);
    this.dialogue.clear();
    this.picture = '';
    stopTweens(this.scenery.node);
    this.scenery.node.opacity = 0;
    this.scenery.clear();
  }
}
