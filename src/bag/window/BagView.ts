import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { BtnColor } from '../../data/BtnColor';
import { RedDotKey } from '../../data/RedDotKey';
import { SoundName } from '../../data/SoundName';
import { Color } from '../../engine/Color';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import type { AttrDictRow } from '../../ui/common/attr/AttrDictPopup';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { ViewEventType } from '../../ui/view/ViewEventType';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { BagItemType } from '../BagItemType';
import { BagModule } from '../BagModule';
import { BagModuleEventType } from '../BagModuleEventType';
import type { BagItemIcon } from './BagItemIcon';
import type { BagTabPage } from './BagTabPage';
import { bagPages } from './bagPages';
import { fillSampleBag } from './sampleBag';

const DOT = { x: 24, y: 25, scale: 0.8 };
const NONE = -1;

/** Everything that the player has. Above stands what they have chosen, with a button for what can be done with it. */
@RegisterClass('BagView')
export class BagView extends View<{ kind?: BagItemType } | undefined> {
  override isFullScreen = true;
  override closeSound = false;
  private readonly tabBar = this.c('tabBar', TabBar);
  private readonly list = this.c('things', ScrollListView<BagItemIcon>);
  private readonly detail = this.g('detail');
  private readonly icon = this.c('itemIcon', ItemIcon);
  private readonly lb_name = this.c('lb_name', GameLabel);
  private readonly itemNum = this.c('itemNum', GameLabel);
  private readonly lb_desc = this.c('lb_desc', GameLabel);
  private readonly lb_wearer = this.c('lb_wearer', GameLabel);
  private readonly attrs = this.c('attrs', LayoutListView<AttrDictRow>);
  private readonly btnUse = this.c('btnUse', ColorBtn);
  private readonly btnAll = this.c('btnAll', ColorBtn);
  private readonly lb_capacity = this.c('lb_capacity', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private curType: BagItemType | typeof NONE = NONE;
  /** In the list, of what is shown above it, wherever that stands by now. When it is used up, the next one has its place. */
  private index = 0;

  /** -1 while the bag is closed. */
  currentTab(): number {
    return this.curType;
  }

  /** Where the thing stands in the list, or -1. */
  indexOfCode(code: number): number {
    return this.list.items.findIndex(cell => cell?.info.code === code);
  }

  protected override onInit(): void {
    const tabs = [...bagPages].map(([index, { title, tabIcon, notice }]) => {
      RedDotMgr.Ins.refreshDot(notice);
      return { index, text: title, icon: tabIcon, notice, noticeParams: DOT };
    });
    this.tabBar.setData(tabs);
    this.tabBar.onSelect = type => {
      if (type === this.curType) return;
      this.openTab(type);
      this.refresh();
    };
    this.list.addClickHandler((_, index) => this.choose(index));
  }

  override onOpen({ kind = BagItemType.GIFTBAG }: { kind?: BagItemType } = {}): void {
    this.tabBar.select(kind, false);
    this.openTab(kind);
  }

  protected override onShow(): void {
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.refresh());
    this.listen(UIMgr.Ins, ViewEventType.Closing, () => RedDotMgr.Ins.refreshDot(RedDotKey.Bag));
    for (const page of bagPages.values()) page.watch?.(this);
    this.listen(this.btnUse, TouchEventType.Click, () => this.page.onUse?.(this.current!));
    this.listen(this.btnAll, TouchEventType.Click, () => this.page.forAll?.onClick());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  protected override onClose(): void {
    this.curType = NONE;
    AudioMgr.Ins.playSound(SoundName.MainTabClose);
  }

  private get page(): BagTabPage {
    return bagPages.get(this.curType as BagItemType)!;
  }

  private get current(): ItemEntity | undefined {
    return this.list.items[this.index]?.info;
  }

  private openTab(type: BagItemType): void {
    this.curType = type;
    this.index = 0;
    this.list.items = []; // the next list begins at its top
    MainStateMgr.Ins.emit(MainStateEventType.BagTabChanged, type);
  }

  /** The list keeps its place. */
  override refresh(): void {
    const { page, current } = this;
    const things = [...page.getItems()].sort((a, b) => page.compare(a, b));
    const place = things.findIndex(({ uuid }) => uuid === current?.uuid);
    this.index = Math.max(0, Math.min(place < 0 ? this.index : place, things.length - 1));
    this.list.updateItems(things.map((info, i) => ({ info, isCurrent: i === this.index, ...page.marks?.(info) })));
    const capacity = page.capacity?.();
    this.lb_capacity.string = capacity === undefined ? '' : `容量:${things.length}/${capacity}`;
    this.btnAll.node.active = page.forAll !== undefined;
    this.btnAll.string = page.forAll?.text ?? '';
    this.showDetail();
  }

  /** As if the player had tapped on it. */
  showThing(uuid: string): void {
    this.refresh();
    this.choose(this.list.items.findIndex(cell => cell?.info.uuid === uuid));
  }

  private choose(index: number): void {
    if (index < 0 || index === this.index) return;
    this.mark(this.index, false);
    this.index = index;
    this.mark(index, true);
    this.showDetail();
  }

  private mark(index: number, isCurrent: boolean): void {
    this.list.setItem(index, { ...this.list.items[index]!, isCurrent });
  }

  private showDetail(): void {
    const { page, current } = this;
    this.detail.opacity = current ? 255 : 0;
    this.btnUse.node.active = current !== undefined && page.canUse?.(current) !== false;
    if (!current) return;
    const { num, name, quality } = current;
    const attrs = page.attrs?.(current) ?? [];
    const wearer = page.wearer?.(current);
    this.icon.loader = current;
    this.lb_name.string = name;
    this.lb_name.node.color = Color.fromHex(EntityConfigUtil.qualityColor(quality));
    this.itemNum.string = NumFormat.formatNum(num, num < 0 ? '' : 'x');
    this.lb_desc.string = attrs.length ? '' : current.description;
    this.attrs.items = attrs.map(([id, value]) => ({ id, value }));
    this.lb_wearer.string = wearer ? `${wearer}穿戴中` : '';
    this.btnUse.string = page.useText?.(current) ?? '使用';
    this.btnUse.color = page.useColor?.(current) ?? BtnColor.GREEN;
  }
}

sampleArgs(BagView, fillSampleBag);
