/*
 * Fills the part that comparing windows share: two icons with their stars, and a list of the basic
 * attributes that change. A subclass calls showChange with the hero before and after, usually from
 * its refresh, and adds its own buttons.
 */
import { heroEntry } from '../../battle/formation/board/TeamPosItem';
import { TouchEventType } from '../../core/events/TouchEventType';
import { IconStyle } from '../../data/IconStyle';
import type { Hero } from '../../net/records/Hero';
import type { UpArrowLabel } from '../../ui/common/attr/UpArrowLabel';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { StarBar } from '../../ui/common/item/StarBar';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { basicRises, striped } from '../growth/riseRows';

/** Base of windows that compare a hero with what it would become. Their nodes come from `changePopup`. */
export abstract class HeroChangePopup<Args> extends PopupView<Args> {
  private readonly before = this.c('before', ItemIcon);
  private readonly after = this.c('after', ItemIcon);
  private readonly oldStars = this.c('oldStars', StarBar);
  private readonly newStars = this.c('newStars', StarBar);
  private readonly rows = this.c('rows', LayoutListView<UpArrowLabel>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  /**
   * A subclass that overrides this must call it too, or the close button does nothing.
   */
  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  protected showChange(before: Hero, after: Hero): void {
    showWithStars(this.before, this.oldStars, before);
    showWithStars(this.after, this.newStars, after);
    this.rows.items = striped(basicRises(before, after));
  }
}

/**
 * The stars are read from the icon's loader, so the icon must get its data first. This way the bar
 * shows the same stars as the icon's own display config.
 */
function showWithStars(icon: ItemIcon, stars: StarBar, hero: Hero): void {
  icon.data = heroEntry(hero);
  stars.data = icon.loader!.displayConfig(IconStyle.Normal).starData!;
}
