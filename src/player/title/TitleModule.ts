import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import type { SummonerInfo, Title } from '../../net/records/Summoner';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { SummonerModule } from '../summoner/SummonerModule';
import { SummonerModuleEventType } from '../summoner/SummonerModuleEventType';
import { canPay, watchPrices } from '../summoner/wares';
import { TitleProxy } from './TitleProxy';
import { type TitleRow, TitleTable } from './TitleTable';

/** The player's titles. It announces `SummonerModuleEventType`. */
@RegisterManager
@RegisterClass('TitleModule')
export class TitleModule extends BaseManager {
  static get Ins() {
    return single(TitleModule);
  }

  private readonly titles = new Map<string, Title>();

  override onLogin(): void {
    this.untilLogout(watchPrices(titleRows(), this.refreshTitleDot, this));
    RedDotMgr.Ins.registerDotCheck(RedDotKey.TitleUnlock, this.hasActivatableTitle, this, FeatureId.Title);
    TitleProxy.Ins.requestTitles();
  }

  override onLogout(): void {
    this.titles.clear();
  }

  /** Titles may have come and gone while the connection was down. */
  override onReset(isNewDay: boolean): void {
    if (!isNewDay) TitleProxy.Ins.requestTitles();
  }

  // ---------------------------------------------------------------- what the player has

  getTitles(): Title[] {
    return [...this.titles.values()];
  }

  getTitle(uuid: string): Title | undefined {
    return this.titles.get(uuid);
  }

  getTitleOfCode(code: number): Title | undefined {
    return this.getTitles().find(title => title.code === code);
  }

  getTitleUuid(code: number): string | undefined {
    return this.getTitleOfCode(code)?.uuid;
  }

  /** All that there are. */
  setTitles(titles: readonly Title[] = [], notify = true): void {
    this.titles.clear();
    this.putTitles(titles);
    if (notify) this.emit(SummonerModuleEventType.TitleRefresh);
  }

  private putTitles(titles: readonly Title[] = []): void {
    for (const title of titles) this.titles.set(title.uuid, title);
    this.refreshTitleDot();
  }

  addTitle(title: Title): void {
    this.putTitles([title]);
    this.emit(SummonerModuleEventType.TitleChanged, title.code);
  }

  onWearAnswer({ summoner, titleItems }: { summoner?: SummonerInfo; titleItems?: readonly Title[] }): void {
    if (summoner) SummonerModule.Ins.setInfo(summoner);
    this.putTitles(titleItems);
    this.emit(SummonerModuleEventType.TitleListChanged);
  }

  // ---------------------------------------------------------------- what they could have

  canActivate(row: TitleRow): boolean {
    return !this.getTitleOfCode(row.code) && canPay(row);
  }

  /** Red dot: the player could buy one. */
  hasActivatableTitle(): boolean {
    return titleRows().some(row => this.canActivate(row));
  }

  refreshTitleDot(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.TitleUnlock);
  }
}

const titleRows = () => TitleTable.store.getValues().toArray();
