import { BaseManager } from '../core/base/BaseManager';
import { RegisterClass } from '../core/base/RegisterClass';
import { RegisterManager } from '../core/base/RegisterManager';
import { single } from '../core/base/single';
import { List } from '../core/collections/List';
import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import { StoryMgr } from './StoryMgr';

const KEY = 'StorySeen';

/** Which stories the player knows. Their device keeps it. */
@RegisterManager
@RegisterClass('StorySeenModule')
export class StorySeenModule extends BaseManager {
  static get Ins() {
    return single(StorySeenModule);
  }

  private seen = new List<number>();

  override onLogin(): void {
    this.seen = UserCacheMgr.Ins.getData<List<number>>(KEY) ?? new List();
  }

  override onLogout(): void {
    StoryMgr.Ins.dropStory();
    this.seen = new List();
    this.release();
  }

  has(id: number): boolean {
    return this.seen.contains(id);
  }

  markSeen(id: number): void {
    if (this.has(id)) return;
    this.seen.add(id);
    UserCacheMgr.Ins.setData(KEY, this.seen);
  }
}
