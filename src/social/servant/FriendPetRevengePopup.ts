import type { BattleRecord } from '../../battle/BattleRecord';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleModuleEventType } from '../../battle/view/BattleModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { BattleResult } from '../../data/BattleEnum';
import { BattleType } from '../../data/BattleType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetModuleEventType } from './FriendPetModuleEventType';
import type { GetRobbersR, RobberInfo } from './FriendPetMsg';
import { FriendPetProxy } from './FriendPetProxy';
import { latestFirst } from './FriendPetRecordPopup';
import type { FriendPetRevengeItem } from './FriendPetRevengeItem';
import { sampleRobbers } from './sampleServantNews';

/** 复仇: who has taken servants from the player. */
@RegisterClass('FriendPetRevengePopup')
export class FriendPetRevengePopup extends PopupView<{ infos?: readonly RobberInfo[] } | undefined> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly list = this.c('content', ScrollListView<FriendPetRevengeItem>);

  override onOpen(): void {
    FriendPetModule.Ins.markRobsSeen();
    this.fill(this.args?.infos);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(FriendPetModule.Ins, FriendPetModuleEventType.RobbersGot, (_, [{ robbers }]: [GetRobbersR]) =>
      this.fill(robbers),
    );
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleFinished, this.onBattleFinished);
  }

  private fill(robbers: readonly RobberInfo[] = []): void {
    this.list.items = latestFirst(robbers);
  }

  /** Whoever has lost a servant to the player may be off the list. */
  private onBattleFinished(_: BattleModule, [{ battleType, battleResult }]: [BattleRecord]): void {
    if (battleType === BattleType.FriendPet && battleResult === BattleResult.Win) FriendPetProxy.Ins.getRobbers();
  }
}

sampleArgs(FriendPetRevengePopup, () => ({ infos: sampleRobbers() }));
