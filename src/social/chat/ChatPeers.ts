import { RoleModule } from '../../player/RoleModule';
import { RoleProxy } from '../../player/RoleProxy';
import type { ChatMessage, ChatPeer } from './ChatMsg';

/** Of a list from the server. */
const MOST = 20;

/** With whom the player may talk in private: everybody who has spoken anywhere. */
export class ChatPeers {
  private readonly peers = new Map<number, ChatPeer>();

  get list(): ChatPeer[] {
    return [...this.peers.values()];
  }

  /** Who speaks again keeps their place. */
  note({ sender, sendDt }: ChatMessage): void {
    if (!sender || sender.roleId === RoleModule.Ins.info?.roleId) return;
    this.peers.set(sender.roleId, { roleId: sender.roleId, dt: sendDt });
  }

  /** Those in place of all others, the last one spoken to first. Who they are is looked up. */
  replace(peers: readonly ChatPeer[]): void {
    this.peers.clear();
    for (const peer of [...peers].sort((a, b) => b.dt - a.dt)) {
      if (this.peers.size < MOST && !this.peers.has(peer.roleId)) this.peers.set(peer.roleId, peer);
    }
    const { playerCache } = RoleModule.Ins;
    const ids = [...this.peers.keys()].filter(roleId => !playerCache.has(RoleModule.Ins.cacheKey(roleId)));
    if (ids.length) RoleProxy.Ins.requestBases({ ids });
  }

  clear(): void {
    this.peers.clear();
  }
}
