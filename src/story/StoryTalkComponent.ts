import { BaseComponent } from '../core/base/BaseComponent';
import { RegisterClass } from '../core/base/RegisterClass';
import { field } from '../engine/fields';
import type { GameLabel } from '../ui/widgets/GameLabel';

/** A bubble with what somebody says by the way. */
@RegisterClass('StoryTalkComponent')
export class StoryTalkComponent extends BaseComponent {
  @field label!: GameLabel;

  /** For so many seconds, in place of what was said before. */
  takl(text: string, seconds: number): void {
    this.node.active = true;
    this.label.string = text;
    this.unschedule(this.end);
    this.scheduleOnce(this.end, seconds);
  }

  readonly end = (): void => {
    this.node.active = false;
  };
}
