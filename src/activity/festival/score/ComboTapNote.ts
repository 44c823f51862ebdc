import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { type NoteKind, RhythmNoteComponent } from '../../../minigame/voidTower/RhythmNoteComponent';

/** A note with the pictures of its festival. */
@RegisterClass('ComboTapNote')
export class ComboTapNote extends RhythmNoteComponent {
  /** By the button that it wants. */
  @field pictures: readonly string[] = [];

  override begin(kind: NoteKind, index: number): void {
    super.begin(kind, index);
    this.icon.source = this.pictures[kind - 1]!;
  }
}
