import { defaultAvatar, isWebAddress } from '../../core/res/avatar';
import { Switch } from '../../data/SwitchKey';
import type { PointLike } from '../../engine/math';
import type { HostMessage } from '../../platform/CmdType';
import { SDKMgr } from '../../platform/SDKMgr';
import { RoleModule } from '../../player/RoleModule';
import { RoleProxy } from '../../player/RoleProxy';

const KIND = 'FriendButton';

/** Some hosts lay a button of their own over the friends' window. It leads to other players, and brings a picture. */
export class HostFriendButton {
  private isShown = false;

  constructor(private readonly onTap: () => void) {}

  /** `pos`: its upper left corner, in the game's world. */
  show(pos: PointLike): void {
    if (this.isShown || !SDKMgr.Ins.getSwitch(Switch.HostFriendButton, false)) return;
    this.isShown = true;
    SDKMgr.Ins.sdk.cmd({ kind: KIND, pos: { x: pos.x, y: pos.y } }, answer => this.onAnswer(answer));
  }

  hide(): void {
    if (!this.isShown) return;
    this.isShown = false;
    SDKMgr.Ins.sdk.cmd({ kind: KIND, close: true });
  }

  private onAnswer({ fromTap, data: address }: HostMessage): void {
    if (!this.isShown) return;
    if (fromTap) this.onTap();
    if (typeof address === 'string' && mayReplaceAvatar(address)) RoleProxy.Ins.setAvatar({ avatar: address });
  }
}

/** Not one that the player has chosen in the game. */
function mayReplaceAvatar(address: string): boolean {
  const { avatar = '' } = RoleModule.Ins.info ?? {};
  return address !== '' && ((isWebAddress(avatar) && avatar !== address) || avatar === defaultAvatar());
}
