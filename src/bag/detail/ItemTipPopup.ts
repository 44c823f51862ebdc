/*
 * Shows a short note above the icon that was tapped, in a plain form and in one for packs.
 * `refresh` fills the note and places it, but its height depends on texts and rows that are laid
 * out later, so it is placed again at every change of size. The button for a preview appears for
 * skins alone and opens another window over the note.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import { Layout } from '../../engine/components/Layout';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { IconPlace, ItemEntity } from '../../net/entity/ItemEntity';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { ItemSubType } from '../item/ItemSubType';
import { sampleItem } from '../item/sampleItem';
import { showContents } from './ChoiceRewardCell';
import { ItemInfoPopup } from './ItemInfoPopup';

interface ItemTipArgs {
  data: ItemEntity;
  /** Of the icon that was tapped: the note stands above it. */
  posInfo?: IconPlace;
}

/**
 * Limits the list to 330 in height, 3.75 rows of 88.
 */
const MAX_ROWS = 3.75;
const HERO_GAP = 20;

/** A note beside an icon: what the thing is, and what is in it. */
@RegisterClass('ItemTipPopup')
export class ItemTipPopup extends ItemInfoPopup<ItemTipArgs> {
  /** Taps beside the note go to the mask, which closes it. */
  override blockInput = false;
  override popScale = false;
  override maskFadeTime = 0.1;
  override maskAlpha = 0.65;
  private readonly gp_main = this.g('gp_main');
  private readonly contentRows = this.c('contentsRows', Layout);
  private readonly okBtn = this.c('okBtn', ColorBtn);
  private readonly previewBtn = this.c('previewBtn', ColorBtn);

  override refresh(): void {
    super.refresh();
    const { item } = this;
    // Only packs with a choice list their contents here; for everything else the list is empty and
    // hidden.
    const things = item?.config.kind === ItemSubType.ChoicePack ? item.contents : [];
    // The first thing decides for the whole list: rows of heroes stand 20 apart, others touch.
    this.contentRows.spacingY = things[0]?.[0] === EntityType.Hero ? HERO_GAP : 0;
    // The contents are only looked at here, so the rows get no box to tick.
    showContents(this.contents, things, false, MAX_ROWS);
    this.previewBtn.node.active = item?.skin !== undefined;
    this.place();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.okBtn, TouchEventType.Click, this.close);
    this.listen(this.previewBtn, TouchEventType.TouchEnd, this.openPreview);
    // The root is watched too, because the place depends on the room around the note as well.
    for (const node of [this.gp_main, this.root!]) this.listen(node, 'size-changed', () => this.place());
  }

  private place(): void {
    EntityConfigUtil.placeTip(this.args.posInfo, this.gp_main, this.root!);
  }

  private openPreview(): void {
    // `refresh` shows the button only when there is a skin, so both are present here.
    const [kind, skinCode] = this.item!.skin!;
    const view = kind === EntityType.HeroSkin ? 'HeroSkinAttrPopup' : 'FashionAttrPopup';
    UIMgr.Ins.open(view, ViewLayerType.Window, { skinCode });
  }
}

/** The same for packs. From it the player can tap on what is in the pack, and gets another note. */
@RegisterClass('ItemChestTipPopup')
export class ItemChestTipPopup extends ItemTipPopup {
  /**
   * Without this line the class would not name the prefab it shares with its parent.
   */
  override prefabUrl = ResPath.prefabPath('ItemTipPopup');
}

const place = { x: 360, y: 420, width: 110, height: 110 };
sampleArgs(ItemTipPopup, () => ({ data: sampleItem(30000024), posInfo: place }));
sampleArgs(ItemChestTipPopup, () => ({ data: sampleItem(30000018), posInfo: place }));
