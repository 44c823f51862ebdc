import { attrLines } from '../../bag/convert/attrLines';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { RichText } from '../../engine/components/RichText';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { IconPlace } from '../../net/entity/ItemEntity';
import { closeForOthers } from '../../ui/view/closeForOthers';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { RuneComposeTable } from './runeTables';

interface PreviewArgs {
  code: number;
  /** Of the button that was tapped: the note stands above it. */
  posInfo: IconPlace;
}

/** Of which attributes the player can choose one when the rune is composed. */
@RegisterClass('RuneCombineCustomAttrPreviewView')
export class RuneCombineCustomAttrPreviewView extends PopupView<PreviewArgs> {
  /** Taps beside the note go to the mask, which closes it. */
  override blockInput = false;
  override closeSound = false;
  override popScale = false;
  override maskFadeTime = 0.1;
  override maskAlpha = 0.65;
  private readonly panel = this.g('panel');
  private readonly attrs = this.c('attrs', RichText);

  override refresh(): void {
    const options = listOf(RuneComposeTable.get(this.args.code)?.customAttrs);
    this.attrs.string = attrLines(options.map(([, attr, value]) => [attr, value])).join('<br/>');
    this.place();
  }

  protected override onShow(): void {
    closeForOthers(this);
    for (const node of [this.panel, this.root!]) this.listen(node, 'size-changed', () => this.place());
  }

  protected override onOpened(): void {
    this.place();
  }

  private place(): void {
    EntityConfigUtil.placeTip(this.args.posInfo, this.panel, this.root!);
  }
}

sampleArgs(RuneCombineCustomAttrPreviewView, () => ({
  code: 100000003,
  posInfo: { x: 360, y: 420, width: 130, height: 60 },
}));
