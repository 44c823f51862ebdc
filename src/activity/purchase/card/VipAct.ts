import { EATYE } from '../../../data/EATYE';
import { RoleModule } from '../../../player/RoleModule';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';
import { giftLevel } from './vipLevels';

/** The VIP levels, as a page in the hall. */
@ActDecorator(EATYE.Act94)
export class VipAct extends ActHandler {
  override viewName = 'ActVipView';
  override hooks = { redDotCheck: () => giftLevel(RoleModule.Ins.vip.vipLevel) !== undefined };
}
