import { RegisterClass } from '../../../core/base/RegisterClass';
import { instantiate } from '../../../engine/instantiate';
import { RhythmTrack } from '../../../minigame/voidTower/RhythmTrack';

/** As many as can be seen at once. */
const NOTES = 8;

/** The track of the tapping game. No note has to be made while one is played. */
@RegisterClass('ComboTapTrack')
export class ComboTapTrack extends RhythmTrack {
  override onLoad(): void {
    super.onLoad();
    for (let i = 0; i < NOTES; i++) this.pool.put(instantiate(this.template));
  }

  /** More notes will come. */
  get isReleasing(): boolean {
    return this.begun < (this.game?.delays.length ?? 0);
  }
}
