import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { RandomUtil } from '../../core/math/RandomUtil';
import { toast } from '../../core/open/toast';
import { Layout } from '../../engine/components/Layout';
import { ScrollView } from '../../engine/components/ScrollView';
import { RoleModule } from '../../player/RoleModule';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { TabBar } from '../../ui/widgets/TabBar';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetModuleEventType as EventType } from './FriendPetModuleEventType';
import type { InteractR, PetInfo } from './FriendPetMsg';
import { FriendPetProxy } from './FriendPetProxy';
import { PetIdentity } from './PetIdentity';
import { formatText, type PartyNames, wrapText } from './petMarkup';
import { sampleServants } from './sampleServants';
import { type FriendPetInteractRow, FriendPetInteractTable } from './servantTables';

interface InteractArgs {
  /** What the player is to the other one. */
  identity: PetIdentity;
  info: PetInfo;
}

/** 灵仆互动: what the player and a servant could do together, and what it may bring. */
@RegisterClass('FriendPetInteractPopup')
export class FriendPetInteractPopup extends PopupView<InteractArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly tabs = this.c('tabs', ScrollView);
  private readonly tabbar = this.c('tabbar', TabBar);
  private readonly interactTips = this.c('interactTips', ImageRichText);
  private readonly rewardList = this.c('rewardList', ItemGrid);
  private readonly interactTimes = this.c('interactTimes', GameLabel);
  private readonly interactBtn = this.c('interactBtn', ColorBtn);

  protected override onInit(): void {
    this.tabbar.onSelect = () => this.refresh();
  }

  /** Each time something else is proposed. */
  override onOpen({ identity }: InteractArgs): void {
    const rows = [...FriendPetInteractTable.store.getValues()].filter(row => row.enabled && row.kind === identity);
    this.tabbar.setData(rows.map(({ id, name }) => ({ index: id, text: name })));
    const place = RandomUtil.rangeInt(0, rows.length - 1);
    this.tabbar.select(rows[place]?.id ?? TabBar.NONE, false);
    this.tabbar.getComponent(Layout)!.layoutNow();
    this.tabs.scrollToPercent(place / Math.max(1, rows.length - 1), 0); // so it is in sight
  }

  protected override onShow(): void {
    const servants = FriendPetModule.Ins;
    for (const type of [EventType.PetsChanged, EventType.MasterChanged, EventType.StatusChanged])
      this.listen(servants, type, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.interactBtn, TouchEventType.Click, this.onInteract);
  }

  override refresh(): void {
    const { interactLeft, interactMax, pets } = FriendPetModule.Ins;
    const { info } = this.args;
    if (!pets.some(({ role }) => role?.roleId === info.role?.roleId)) {
      this.close();
      return;
    }
    const row = FriendPetInteractTable.get(this.tabbar.selectedIndex);
    const look = { indent: 6, textColor: 'ffdf99', outlineColor: '4d2d18', outlineWidth: 3 };
    this.interactTips.string = wrapText(formatText(row?.otherText ?? '', this.names, look), 16);
    this.rewardList.things = possibleRewards(row?.rewards);
    this.interactTimes.string = `互动次数${interactLeft}/${interactMax}`;
    this.interactBtn.string = row?.name ?? '';
    this.interactBtn.node.active = row !== undefined;
  }

  private get names(): PartyNames & { masterName: string; petName: string } {
    const { identity, info } = this.args;
    const [own, other] = [RoleModule.Ins.info?.name ?? '', info.role?.name ?? ''];
    return identity === PetIdentity.Master ? { masterName: own, petName: other } : { masterName: other, petName: own };
  }

  private onInteract(): void {
    if (!FriendPetModule.Ins.interactLeft) {
      toast.show('互动次数不足');
      return;
    }
    const { names } = this;
    const { identity, info } = this.args;
    const id = this.tabbar.selectedIndex;
    this.close();
    const show = ({ reward }: InteractR) =>
      UIMgr.Ins.open('FriendPetInteractDetailPopup', ViewLayerType.Window, { id, identity, ...names, reward });
    FriendPetProxy.Ins.interact({ roleId: info.role!.roleId, id }, [show]);
  }
}

/** Each thing once, without its amount. */
function possibleRewards(lists: FriendPetInteractRow['rewards'] = []) {
  const things = new Map<number, { kind: number; code: number }>();
  for (const [kind, code] of lists.flat()) if (!things.has(code)) things.set(code, { kind, code });
  return things.values();
}

sampleArgs(FriendPetInteractPopup, () => {
  sampleServants();
  return { identity: PetIdentity.Master, info: FriendPetModule.Ins.pets[0]! };
});
