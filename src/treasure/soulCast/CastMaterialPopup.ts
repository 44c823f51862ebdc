import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ListCell } from '../../ui/list/ListCell';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { type CastMaterial, keptKeys, materialCount, materialsFor, needText, refusalOf } from './castMaterials';
import type { CastThing } from './castThing';

export interface CastMaterialArgs {
  /** For whose breakthrough. */
  thing: CastThing;
  /** What is chosen already. */
  keys: readonly string[];
  onConfirm(keys: readonly string[]): void;
}

/** Base of the windows in which the player chooses what a breakthrough takes. */
export abstract class CastMaterialPopup<Cell extends ListCell> extends PopupView<CastMaterialArgs> {
  private readonly needLabel = this.c('needLabel', GameLabel);
  protected readonly list = this.c('things', ScrollListView<Cell>);
  private readonly btnSure = this.c('btnSure', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** Until the player confirms them, nobody else knows. */
  private keys: readonly string[] = [];

  protected abstract cellOf(material: CastMaterial, isChosen: boolean): Cell['data'];

  override onOpen({ keys }: CastMaterialArgs): void {
    this.keys = keys;
  }

  protected override onShow(): void {
    this.listen(this.btnSure, TouchEventType.Click, () => {
      this.close();
      this.args.onConfirm(this.keys);
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { thing } = this.args;
    this.keys = keptKeys(thing, this.keys);
    this.needLabel.string = needText(thing, this.keys.length);
    this.list.updateItems(materialsFor(thing).map(each => this.cellOf(each, this.keys.includes(each.key))));
  }

  protected toggle(material: CastMaterial): void {
    DoubleTap.Ins.noteTurn();
    const { key } = material;
    const refusal = refusalOf(material);
    if (this.keys.includes(key)) this.keys = this.keys.filter(each => each !== key);
    else if (refusal) toast.show(refusal);
    else if (this.keys.length >= materialCount(this.args.thing)) toast.show('已选满');
    else this.keys = [...this.keys, key];
    this.refresh();
  }
}
