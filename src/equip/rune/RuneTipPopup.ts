import { attrLines } from '../../bag/convert/attrLines';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { RomanNumeral } from '../../data/GameConst';
import { Color } from '../../engine/Color';
import { RichText } from '../../engine/components/RichText';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Rune } from '../../net/records/Rune';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { RuneModule } from './RuneModule';
import { RuneTable } from './runeTables';
import { sampleRunes } from './sampleRunes';

interface RuneTipArgs {
  /** One that somebody has; else any of the code. */
  runeData?: Rune;
  code?: number;
}

/** What a rune gives. */
@RegisterClass('RuneTipPopup')
export class RuneTipPopup extends PopupView<RuneTipArgs> {
  override maskAlpha = 0.65;
  private readonly icon = this.c('itemIcon', ItemIcon);
  private readonly runeName = this.c('runeName', GameLabel);
  /** The icons of the best runes don't tell it. */
  private readonly levelLine = this.c('levelLine', GameLabel);
  private readonly attrs = this.c('attrs', RichText);
  private readonly extra = this.g('extra');
  private readonly extraAttrs = this.c('extraAttrs', RichText);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(): void {
    const { runeData, code = 0 } = this.args;
    this.icon.data = { kind: EntityType.Rune, code: runeData?.code ?? code, originData: runeData };
    const { name = '', quality = 0, code: shown = 0 } = this.icon.loader ?? {};
    this.runeName.string = name;
    this.runeName.node.color = Color.fromHex(EntityConfigUtil.qualityInk(quality));
    const { level = 0, attrs } = RuneTable.get(shown) ?? {};
    this.levelLine.string = `等级 ${RomanNumeral[level] ?? ''}`;
    this.attrs.string = attrLines(listOf(attrs)).join('<br/>');
    const extra: [id: number, value: number][] = [];
    runeData?.extraAttrs?.foreach((id, value) => void extra.push([id, value]));
    this.extra.active = extra.length > 0;
    this.extraAttrs.string = attrLines(extra).join('<br/>');
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(RuneTipPopup, () => {
  sampleRunes();
  return { runeData: RuneModule.Ins.getRune('worn10') };
});
