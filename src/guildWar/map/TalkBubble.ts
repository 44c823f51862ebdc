import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { GameLabel } from '../../ui/widgets/GameLabel';

/** What a figure says, for a while. */
@RegisterClass('TalkBubble')
export class TalkBubble extends BaseComponent {
  @field label!: GameLabel;

  takl(text: string, seconds: number): void {
    this.unschedule(this.end);
    this.label.string = text;
    this.scheduleOnce(this.end, seconds);
  }

  /** The words stay until the next ones, or until somebody takes the bubble away. */
  end(): void {}
}
