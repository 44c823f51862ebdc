import { GameMgr } from '../../../boot/session/GameMgr';
import { configOf } from '../../../core/tables/configOf';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { RoleModule } from '../../../player/RoleModule';
import { ActHandler } from '../../ActHandler';
import { ActDecorator } from '../../ActRegistry';
import { featuredAt, type Rotation } from './rotation';

const rotation = configOf<Rotation>('actRotation', [0, 1, 0, 0, [['']]]);

export function featured() {
  const { createTime = 0 } = RoleModule.Ins.info ?? {};
  return featuredAt(TimeMgr.Ins.serverTime(), GameMgr.Ins.timeAt(createTime, 0), rotation());
}

@ActDecorator(EATYE.Act34)
export class RotationAct extends ActHandler {
  override viewName = 'ActRotationPreviewView';
  override hooks = { isOpen: () => featured().isOpen };
}
