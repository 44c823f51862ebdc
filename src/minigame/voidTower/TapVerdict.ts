import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { Judgement } from './RhythmGameModel';

const actions = { [Judgement.Hit]: 'hit', [Judgement.Good]: 'ui_good', [Judgement.Miss]: 'ui_miss' };
/** Of an opacity: nobody sees it, but it is drawn. */
const FAINT = 1;

/** How the player has met the last note: a word over a burst of light. */
@RegisterClass('TapVerdict')
export class TapVerdict extends BaseComponent {
  /** By `Judgement`; each stands in the node that is shown with it. */
  @field lights: readonly SpinePlayer[] = [];

  /** In place of the one before. */
  show(judgement: Judgement): void {
    for (const { node } of this.lights) node.parent!.active = false;
    this.play(judgement, 255);
  }

  /** Every light once before the first note: pictures that only come with a hit would make the game stutter. */
  rehearse(): void {
    for (const judgement of this.lights.keys()) this.play(judgement, FAINT);
  }

  private play(judgement: Judgement, opacity: number): void {
    const light = this.lights[judgement]!;
    const place = light.node.parent!;
    Object.assign(place, { active: true, opacity });
    light.playOnce(actions[judgement], () => {
      place.active = false;
    });
  }
}
