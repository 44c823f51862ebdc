/*
 * Turns an answer about a player's relation into one of two looks of the servant panel: the line
 * that there is no master, or the master's name, head and handed-in yield. `show` switches both
 * looks in one call, so it can be called again for another player. It also returns the master, by
 * whom the popup decides about its catch button.
 */
import { ResPath } from '../../core/res/ResPath';
import { NumFormat } from '../../core/text/NumFormat';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { FriendPetModule } from '../../social/servant/FriendPetModule';
import { PetIdentity } from '../../social/servant/PetIdentity';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { HeadIconComponent } from '../head/HeadIconComponent';
import type { RelationQueryR } from '../RoleMsg';

/** 灵仆: who the master of a player is, and what the player's work has brought them. `masterPanel` makes its nodes. */
export class MasterPanel extends NodePanel {
  private readonly lb_noMaster = this.g('lb_noMaster');
  private readonly masterPart = this.g('master');
  private readonly masterHead = this.c('masterHead', HeadIconComponent);
  private readonly lb_master = this.c('lb_master', GameLabel);
  private readonly yieldIcon = this.c('yieldIcon', GameSprite);
  private readonly lb_yield = this.c('lb_yield', GameLabel);

  /** Gives the master. Without an answer, and for free players, there is none. */
  show(answer?: RelationQueryR): PlayerBrief | undefined {
    // The relation has to be `Pet` and the answer has to carry a player with a base; a gap
    // anywhere in the chain counts as having no master.
    const base = answer?.relation === PetIdentity.Pet ? answer.player?.base : undefined;
    this.lb_noMaster.active = !base;
    this.masterPart.active = base !== undefined;
    if (!base) return undefined;
    this.lb_master.string = base.name;
    this.masterHead.data = { base };
    this.lb_yield.string = NumFormat.formatNum(answer!.gives?.[0]?.num);
    // Only the number comes from the answer. The icon is that of `handInEntity`, looked up by its
    // kind and code.
    const [kind, code] = FriendPetModule.Ins.handInEntity;
    this.yieldIcon.source = ResPath.iconPath(EntityConfigUtil.getEntityConfig(kind, code)?.icon);
    return base;
  }
}
