import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { Layout } from '../../engine/components/Layout';
import type { ScrollView } from '../../engine/components/ScrollView';
import { field } from '../../engine/fields';
import type { ScaleButton } from './ScaleButton';
import { TabBar } from './TabBar';
import type { TabRecord } from './TabItem';

/** More tabs than fit side by side: the player drags them, or goes on with an arrow. `longTabBar` makes its nodes. */
@RegisterClass('LongTabBar')
export class LongTabBar extends TabBar {
  @field scroll!: ScrollView;
  @field prevBtn!: ScaleButton;
  @field nextBtn!: ScaleButton;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.prevBtn, TouchEventType.Click, () => this.select(this.indexAt(this.place - 1)));
    this.listen(this.nextBtn, TouchEventType.Click, () => this.select(this.indexAt(this.place + 1)));
  }

  override setData(tabs: readonly TabRecord[]): void {
    super.setData(tabs);
    this.getComponent(Layout)!.layoutNow();
    this.showSelected();
  }

  override select(index: number, notify?: boolean): void {
    super.select(index, notify);
    this.showSelected();
  }

  /** Of the selected tab in the row. */
  private get place(): number {
    return this.data.findIndex((_, place) => this.indexAt(place) === this.selectedIndex);
  }

  /** In the middle, as far as there are tabs on both sides. */
  private showSelected(): void {
    const { place, scroll } = this;
    this.prevBtn.node.active = place > 0;
    this.nextBtn.node.active = place < this.data.length - 1;
    const tab = this.items[place]?.node.rect();
    if (tab) scroll.scrollTo(tab.x + tab.width / 2 - scroll.node.width / 2 - this.node.localRect().x, 0);
  }
}
