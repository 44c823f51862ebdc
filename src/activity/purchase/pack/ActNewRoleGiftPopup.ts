import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActArgs } from '../../view/ActWindow';
import { OnePackPopup } from './OnePackPopup';
import { livePacks } from './PackAct';
import { sampleGifts } from './sampleGifts';
import { newRolePacks } from './samplePacks';
import type { Gift } from './tabGifts';

interface GiftArgs extends ActArgs {
  packId?: number;
}

/** What new players are offered in their first days. */
@RegisterClass('ActNewRoleGiftPopup')
export class ActNewRoleGiftPopup extends OnePackPopup<Gift, GiftArgs> {
  private readonly banner = this.c('banner', GameSprite);
  private readonly spine1 = this.c('spine1', SpinePlayer);
  readonly lb_time = this.c('lb_time', GameLabel);
  private curPackId = 0;

  override onOpen(args: GiftArgs): void {
    super.onOpen(args);
    this.spine1.play('chuxian', false, true);
    this.curPackId = args.packId ?? this.curPackId;
  }

  protected override get pack(): Gift | undefined {
    return livePacks<Gift>(this.code).find(({ code }) => code === this.curPackId);
  }

  protected override showPack(pack: Gift): void {
    super.showPack(pack);
    this.banner.source = ResPath.extPath('gift', pack.row[5] ?? '');
    this.showTime(this.lb_time);
  }
}

sampleArgs(ActNewRoleGiftPopup, () => ({ ...sampleGifts(EATYE.NewRole, newRolePacks), packId: 2 }));
