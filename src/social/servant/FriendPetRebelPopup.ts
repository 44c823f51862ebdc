import { RegisterClass } from '../../core/base/RegisterClass';
import { samplePlayerInfo } from '../../player/card/samplePlayerInfo';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';
import type { PlayerInfo } from '../../player/RoleMsg';
import { sampleArgs } from '../../ui/view/samples';
import { ChallengePopup } from './ChallengePopup';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetProxy } from './FriendPetProxy';
import { sampleServants } from './sampleServants';

/** The player fights their master to be free. */
@RegisterClass('FriendPetRebelPopup')
export class FriendPetRebelPopup extends ChallengePopup {
  protected override onInit(): void {
    super.onInit();
    this.title.string = this.challengeBtn.string = '反叛主人';
    this.challengeTips.string = '战胜主人，即可重获自由';
  }

  protected override onShow(): void {
    this.listen(RoleModule.Ins, RoleModuleEventType.playerInfo, this.onPlayer);
    super.onShow();
  }

  protected override get isPointless(): boolean {
    return !FriendPetModule.Ins.master;
  }

  protected override ask(): void {
    const base = FriendPetModule.Ins.master!.role!;
    this.showMasterTag(false);
    this.showOpponent({ base });
    RoleModule.Ins.queryPlayer(base.roleId, 0, 0);
  }

  private onPlayer(_: RoleModule, [player]: [PlayerInfo]): void {
    if (FriendPetModule.Ins.isMaster(player.base?.roleId)) this.showOpponent(player);
  }

  private showOpponent(player: Partial<PlayerInfo>): void {
    this.opponent.show(player);
    this.opponent.lb_power.string = `战力：${player.base?.power ?? 0}`;
  }

  protected override onChallenge(): void {
    if (FriendPetModule.Ins.master) FriendPetProxy.Ins.rebel();
    this.close();
  }
}

sampleArgs(FriendPetRebelPopup, () => {
  sampleServants();
  samplePlayerInfo(FriendPetModule.Ins.master!.role);
  return undefined;
});
