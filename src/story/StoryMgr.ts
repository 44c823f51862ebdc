import { StoryDataLoader } from '../battle/clips/StoryDataLoader';
import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { EventDispatcher } from '../core/events/EventDispatcher';
import { Logger } from '../core/log/Logger';
import { ResMgr } from '../core/res/ResMgr';
import { ResPath } from '../core/res/ResPath';
import { JsonAsset } from '../engine/assets/JsonAsset';
import { UIMgr } from '../ui/view/UIMgr';
import { StoryEventType } from './StoryEventType';
import { StorySeenModule } from './StorySeenModule';

const VIEW = 'StoryView';

/**
 * Tells stories: short scenes over the whole game, one at a time. Their timelines stand in the file "guide", what is said
 * in `StoryDialogueTable`. Whoever waits for a story hears its end in any case:
 *
 *     StoryMgr.Ins.on(StoryEventType.StoryEnd, this.onStoryEnd, this);
 *     StoryMgr.Ins.playStory(1001);
 *     onStoryEnd(_stories: StoryMgr, [id]: [number]) { … }
 */
@RegisterClass('StoryMgr')
export class StoryMgr extends EventDispatcher {
  static get Ins() {
    return single(StoryMgr);
  }

  private readonly dataPath = ResPath.dataPath('guide');
  private loading = false;
  private inited = false;
  /** Waits for the stories' file. */
  private pendingId = 0;
  private _currentId = 0;

  /** 0 while none is told. */
  get currentId(): number {
    return this._currentId;
  }

  /** Also while it is on its way. */
  isPlaying(id: number): boolean {
    return id > 0 && (id === this._currentId || id === this.pendingId);
  }

  /** In place of the one that is told now. */
  playStory(id: number): void {
    if (id <= 0 || this.isPlaying(id)) return;
    this.giveUpPending();
    if (this.inited) this.begin(id);
    else {
      this.pendingId = id;
      this.load();
    }
  }

  /** The player has seen it, or enough of it. */
  endStory(): void {
    const id = this.finish();
    if (id) StorySeenModule.Ins.markSeen(id);
    if (id) this.emit(StoryEventType.StoryEnd, id);
  }

  /** It breaks off, and will be told anew. */
  dropStory(): void {
    this.giveUpPending();
    const id = this.finish();
    if (id) this.emit(StoryEventType.StoryEnd, id);
  }

  private begin(id: number): void {
    this.endStory();
    this._currentId = id;
    UIMgr.Ins.open(VIEW, ViewLayerType.Story, { storyId: id });
    this.emit(StoryEventType.StoryStart, id);
    if (!UIMgr.Ins.isOpen(VIEW)) this.dropStory();
  }

  /** Gives the story that was told until now. */
  private finish(): number {
    const id = this._currentId;
    this._currentId = 0;
    UIMgr.Ins.close(VIEW);
    return id;
  }

  private giveUpPending(): void {
    const id = this.pendingId;
    this.pendingId = 0;
    if (id) this.emit(StoryEventType.StoryEnd, id);
  }

  private load(): void {
    if (this.loading) return;
    this.loading = true;
    ResMgr.resInstance.load(this.dataPath, JsonAsset, (error, asset) => {
      this.loading = false;
      try {
        if (!asset) throw error;
        StoryDataLoader.Ins.loadJson(this.dataPath, asset);
        this.inited = true;
      } catch (cause) {
        Logger.error('There are no stories', cause);
        this.giveUpPending(); // the next one tries again
        return;
      }
      const id = this.pendingId;
      this.pendingId = 0;
      if (id) this.begin(id);
    });
  }
}
