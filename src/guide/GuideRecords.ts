import { guidePort } from '../boot/screens/guidePort';
import type { GuideRecord } from '../boot/session/SystemMsg';
import { SystemProxy } from '../boot/session/SystemProxy';
import { BaseManager } from '../core/base/BaseManager';
import { readJson } from '../core/base/readJson';
import { skipAllGuide } from '../core/settings';
import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import { GuideLocalRecord } from './GuideLocalRecord';
import { GuideModuleEventType } from './GuideModuleEventType';

/** Which lessons of the tutorial are over. The server keeps them. */
export abstract class GuideRecords extends BaseManager {
  /** By id, 1 for each of them. */
  finishedGuides: Readonly<Record<string, number>> = {};
  private localRecord = new GuideLocalRecord();
  /** What the server hasn't answered yet. It may have been lost with the connection. */
  private readonly unsaved = new Set<number>();

  /** Nothing is shown any more, and nothing locked. */
  protected abstract stop(): void;

  override onLogin(): void {
    this.localRecord = UserCacheMgr.Ins.getData<GuideLocalRecord>('GuideLocalRecord') ?? new GuideLocalRecord();
  }

  override onLogout(): void {
    this.stop();
    this.finishedGuides = {};
    this.unsaved.clear();
    this.release();
  }

  /** The player does without the tutorial. */
  get isSkip(): boolean {
    return guidePort.isSkipped || this.finishedGuides[skipAllGuide] === 1;
  }

  set isSkip(isSkipped: boolean) {
    guidePort.isSkipped = isSkipped;
    if (isSkipped) this.stop();
  }

  /** Lesson 0 is none, and over. */
  isGuideDone(id: number): boolean {
    return id <= 0 || this.finishedGuides[id] === 1;
  }

  localListHas(id: number): boolean {
    return this.localRecord.ids.contains(id);
  }

  /** A new player's record may be empty. */
  applyServerGuide({ guide }: Pick<GuideRecord, 'guide'>): void {
    this.finishedGuides = readJson<Record<string, number>>(guide, 'The finished lessons') ?? {};
    const unsaved = [...this.unsaved];
    this.unsaved.clear(); // what the server knows has only lost its answer
    for (const id of unsaved) if (!this.isGuideDone(id)) this.markGuideDone(id);
    this.emit(GuideModuleEventType.Update);
    if (this.isSkip) this.stop();
  }

  markGuideDone(id: number): void {
    this.finishedGuides = { ...this.finishedGuides, [id]: 1 };
    this.unsaved.add(id);
    SystemProxy.Ins.saveGuide({ guide: String(id) }, [() => this.unsaved.delete(id)]);
    this.emit(GuideModuleEventType.Update);
  }
}
