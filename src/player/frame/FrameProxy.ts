import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { RoleModule } from '../RoleModule';
import { FrameMsg } from './FrameMsg';
import { HeadFrameModule } from './HeadFrameModule';

@RegisterProxy
@RegisterClass('FrameProxy')
export class FrameProxy extends ServerProxy<typeof FrameMsg> {
  static get Ins() {
    return single(FrameProxy);
  }

  constructor() {
    super(FrameMsg, {
      frameList: answer => HeadFrameModule.Ins.onFramesAnswer(answer),
      frameUnlock: ({ reward, cost }) => RewardParser.Ins.apply(reward, cost, false),
      framePush({ frames = [], frame }) {
        HeadFrameModule.Ins.setFrames(frames);
        RoleModule.Ins.setAvatarFrame(frame);
      },
    });
  }

  requestFrameList(args?: unknown[]): void {
    this.send('frameList', undefined, args);
  }

  requestFrameUnlock(msg: { frameId: number }, args?: unknown[]): void {
    this.send('frameUnlock', msg, args);
  }
}
