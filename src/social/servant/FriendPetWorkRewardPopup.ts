import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TimeMgr } from '../../core/time/TimeMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { EntityType } from '../../data/EntityType';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { EffectTipMgr } from '../../ui/common/tips/EffectTipMgr';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { sampleFriend } from '../friend/sampleFriend';
import { WorkEndReason } from './FriendPetEnum';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetModuleEventType } from './FriendPetModuleEventType';
import { WorkRecord } from './FriendPetMsg';
import { FriendPetProxy } from './FriendPetProxy';
import { PetIdentity } from './PetIdentity';
import { formatText } from './petMarkup';
import { FriendPetWorkTextTable } from './servantTables';

/** Seconds: an answer that takes longer is not waited for. */
const PATIENCE = 3;

/** Pays for work that has ended, one record after the other. */
@RegisterClass('FriendPetWorkRewardPopup')
export class FriendPetWorkRewardPopup extends PopupView<{ record?: WorkRecord }> {
  override closeOnMaskTap = false;
  private readonly topEffect = this.c('topEffect', SpinePlayer);
  private readonly petGroup = this.g('petGroup');
  private readonly petHead = this.c('petHead', HeadIconComponent);
  private readonly petName = this.c('petName', GameLabel);
  private readonly workTime = this.c('workTime', GameLabel);
  private readonly workTips = this.c('workTips', ImageRichText);
  private readonly rewardList = this.c('rewardList', ItemGrid);
  private readonly getRewardBtn = this.c('getRewardBtn', ColorBtn);
  private record?: WorkRecord;
  /** Until the answer comes, they are still among those to be paid. */
  private readonly claimed = new Set<string>();
  /** Runs while the player waits for an answer. */
  private timer = 0;

  protected override onInit(): void {
    const showOwnPart = () => EffectTipMgr.showBones(this.topEffect, this.name);
    this.topEffect.setReadyCallback(showOwnPart);
    if (this.topEffect.isReady) showOwnPart();
  }

  override onOpen({ record }: { record?: WorkRecord }): void {
    this.claimed.clear();
    this.record = record;
    this.topEffect.play('idle1', false, true);
  }

  protected override onShow(): void {
    this.listen(this.getRewardBtn, TouchEventType.Click, this.onClaim);
    this.listen(FriendPetModule.Ins, FriendPetModuleEventType.WorkRecordsChanged, this.showNext);
    this.untilHidden(() => this.stopWaiting());
  }

  override refresh(): void {
    if (this.timer) return;
    const { record } = this;
    const { role, identity, startDt = 0, endDt = 0, rewardList }: Partial<WorkRecord> = record ?? {};
    const isMaster = identity === PetIdentity.Master;
    this.petGroup.active = isMaster;
    if (role) this.petHead.data = { base: role };
    this.petName.string = role?.name ?? '';
    this.workTime.string = TimeMgr.Ins.formatHMS(Math.min(endDt - startDt, FriendPetModule.Ins.workTime));

    const row = record && FriendPetWorkTextTable.get(record.reason);
    const text = isMaster ? row?.masterText : row?.petText;
    const names = { [isMaster ? 'petName' : 'masterName']: role?.name };
    const look = { textColor: 'f9cb7b', outlineColor: '6c2322', outlineWidth: 3 };
    this.workTips.string = formatText(text ?? '', names, look);
    this.rewardList.things = rewardList;
  }

  /** Without anything to claim the button still leads out of the window. */
  private onClaim(): void {
    const { uuid } = this.record ?? {};
    if (!uuid) {
      if (!this.timer) this.close();
      return;
    }
    this.record = undefined;
    this.claimed.add(uuid);
    this.timer = TimerMgr.Ins.once(PATIENCE, () => this.close());
    FriendPetProxy.Ins.claimWork({ uuids: [uuid] });
  }

  private showNext(): void {
    if (this.record) return;
    const { workRecords } = FriendPetModule.Ins;
    this.record = workRecords.find(({ uuid }) => !this.claimed.has(uuid));
    if (this.record) {
      this.stopWaiting();
      this.refresh();
    } else if (!workRecords.length) this.close();
  }

  private stopWaiting(): void {
    TimerMgr.Ins.remove(this.timer);
    this.timer = 0;
  }
}

sampleArgs(FriendPetWorkRewardPopup, () => {
  const endDt = TimeMgr.Ins.serverTime();
  const record = ProtoCodec.create(WorkRecord, {
    uuid: 'work',
    identity: PetIdentity.Master,
    role: { ...sampleFriend, level: 49, avatar: 'hero/head_1009' },
    startDt: endDt - 5000,
    endDt,
    reason: WorkEndReason.WorkEnd,
    rewardList: [{ kind: EntityType.Currency, code: 2, num: 48_000 }],
  });
  return { record };
});
