import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { IconPlace } from '../../net/entity/ItemEntity';
import { closeForOthers } from './closeForOthers';
import { PopupView } from './PopupView';

export interface NoteArgs {
  /** Of the icon or button that was tapped: the note stands above it. */
  posInfo?: IconPlace;
}

/** Base of notes beside what was tapped. Their prefab is a `noteFrame`. */
export abstract class NotePopup<Args extends NoteArgs> extends PopupView<Args> {
  /** Taps beside the note go to the mask, which closes it. */
  override blockInput = false;
  override closeSound = false;
  override popScale = false;
  override maskFadeTime = 0.1;
  override maskAlpha = 0.65;
  private readonly panel = this.g('panel');

  protected override onShow(): void {
    closeForOthers(this);
    for (const node of [this.panel, this.root!]) this.listen(node, 'size-changed', () => this.place());
  }

  protected override onOpened(): void {
    this.place();
  }

  /** After its content has changed. */
  protected place(): void {
    EntityConfigUtil.placeTip(this.args.posInfo, this.panel, this.root!);
  }
}
