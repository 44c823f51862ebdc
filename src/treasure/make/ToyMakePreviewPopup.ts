import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { ScrollView } from '../../engine/components/ScrollView';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { ToyMakePreviewTable, type ToyMakeRate } from './toyMakeTables';

/** Of the treasures in the rows 1 to 4. */
const titles = ['传说宝物', '史诗宝物', '稀有宝物', '优秀宝物'];

/** What can come out of the furnace, and how likely it is. */
@RegisterClass('ToyMakePreviewPopup')
export class ToyMakePreviewPopup extends PopupView {
  override popScale = false;
  private readonly all = this.c('all', ScrollView);
  private readonly groups = this.c('groups', LayoutListView);
  private readonly rates = this.c('rates', LayoutListView);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(): void {
    this.all.scrollToTop();
  }

  override refresh(): void {
    const rows = ToyMakePreviewTable.store.getValues().toArray();
    const isGroup = ({ code }: { code: number }) => code <= titles.length;
    this.groups.items = rows.filter(isGroup).map(({ code, previewList }) => ({
      title: titles[code - 1],
      toys: listOf(previewList as readonly number[]).map(toy => ({ kind: EntityType.Toy, code: toy })),
    }));
    this.rates.items = rows
      .filter(row => !isGroup(row))
      .flatMap(({ previewList }) => listOf(previewList as readonly ToyMakeRate[]))
      .map(rate => ({ text: rateText(rate) }));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

/** A chance of 0 is left out. */
export const rateText = ([name, normal, advanced]: ToyMakeRate): string =>
  `${name}  ${chance(normal, '普通')}${chance(advanced, '高级')}`;

const chance = (rate: string | number, type: string) => (String(rate) === '0' ? '  ' : `  ${rate}(${type})`);
