import { attrLines } from '../../bag/convert/attrLines';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { RichText } from '../../engine/components/RichText';
import { type NoteArgs, NotePopup } from '../../ui/view/NotePopup';
import { sampleArgs } from '../../ui/view/samples';
import { RuneComposeTable } from './runeTables';

interface PreviewArgs extends NoteArgs {
  code: number;
}

/** Of which attributes the player can choose one when the rune is composed. */
@RegisterClass('RuneCombineCustomAttrPreviewView')
export class RuneCombineCustomAttrPreviewView extends NotePopup<PreviewArgs> {
  private readonly attrs = this.c('attrs', RichText);

  override refresh(): void {
    const options = listOf(RuneComposeTable.get(this.args.code)?.customAttrs);
    this.attrs.string = attrLines(options.map(([, attr, value]) => [attr, value])).join('<br/>');
    this.place();
  }
}

sampleArgs(RuneCombineCustomAttrPreviewView, () => ({
  code: 100000003,
  posInfo: { x: 360, y: 420, width: 130, height: 60 },
}));
