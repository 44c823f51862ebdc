import { RegisterClass } from '../../core/base/RegisterClass';
import { toast } from '../../core/open/toast';
import { samplePlayerInfo } from '../../player/card/samplePlayerInfo';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';
import type { RelationQueryR } from '../../player/RoleMsg';
import { RoleProxy } from '../../player/RoleProxy';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { ChallengePopup } from './ChallengePopup';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetProxy } from './FriendPetProxy';
import { PetIdentity } from './PetIdentity';

/** The player wants that one as a servant, and fights them, or the master whom they serve. */
@RegisterClass('FriendPetCatchPopup')
export class FriendPetCatchPopup extends ChallengePopup<{ roleId: number }> {
  protected override onShow(): void {
    this.listen(RoleModule.Ins, RoleModuleEventType.RelationAnswered, this.onRelation);
    super.onShow();
  }

  protected override get isPointless(): boolean {
    return FriendPetModule.Ins.isMaster(this.args.roleId);
  }

  protected override ask(): void {
    const { roleId } = this.args;
    this.opponent.show();
    this.challengeTips.string = '';
    this.showMasterTag(false);
    RoleProxy.Ins.requestRelation({ roleId }, [roleId, this.root!.uuid]);
  }

  private onRelation(_: RoleModule, [answer, roleId, view]: [RelationQueryR, number?, string?]): void {
    if (roleId !== this.args.roleId || view !== this.root!.uuid) return;
    const isServant = answer.relation === PetIdentity.Pet;
    this.opponent.show(answer.player);
    this.challengeTips.string = isServant ? '对方已有主人，战胜其主人即可夺得灵仆' : '战胜对方，即可将其收为灵仆';
    this.showMasterTag(isServant);
  }

  protected override onChallenge(): void {
    const { catchObstacle } = FriendPetModule.Ins;
    if (catchObstacle) {
      toast.show(catchObstacle);
      return;
    }
    this.close();
    FriendPetProxy.Ins.catchPet({ roleId: this.args.roleId }, [() => UIMgr.Ins.close('FriendPetArrestPopup')]);
  }
}

sampleArgs(FriendPetCatchPopup, () => samplePlayerInfo());
