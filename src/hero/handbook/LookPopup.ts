import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { HeroSpine } from '../model/HeroSpine';
import type { HeroSkinCell, LookEntry } from '../skin/HeroSkinCell';
import { LookDetails, type LookGifts } from '../skin/LookDetails';

/** Base of the windows that show what there is to wear, one look at a time. Its nodes come from `lookPopup`. */
export abstract class LookPopup extends PopupView<{ skinCode: number }> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly model = this.c('model', HeroSpine);
  private readonly list = this.c('looks', ScrollListView<HeroSkinCell>);
  private readonly details = new LookDetails();
  private looks: readonly LookEntry[] = [];

  /** All that belong together with that one. */
  protected abstract looksWith(skinCode: number): readonly LookEntry[];
  protected abstract pathOf(spine: string): string;
  /** What wearing it brings. */
  protected abstract giftsOf(code: number): LookGifts | undefined;

  protected override onInit(): void {
    this.details.init(this.g('details'));
    this.list.addClickHandler((_, index) => this.select(index));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override onOpen(): void {
    const { skinCode } = this.args;
    this.looks = this.looksWith(skinCode);
    const place = this.looks.findIndex(({ look }) => look.code === skinCode);
    this.list.items = [];
    this.select(Math.max(0, place));
    this.list.scrollToIndex(Math.max(0, place));
  }

  private select(selected: number): void {
    const chosen = this.looks[selected];
    this.list.updateItems(this.looks.map((entry, i) => ({ ...entry, isSelected: i === selected })));
    this.details.root!.active = chosen !== undefined;
    this.model.model = chosen ? this.pathOf(chosen.look.spine) : '';
    if (chosen) this.details.show(chosen, chosen.isClassic ? undefined : this.giftsOf(chosen.look.code));
  }
}
