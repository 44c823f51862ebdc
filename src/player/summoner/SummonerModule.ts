import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import type { SummonerInfo } from '../../net/records/Summoner';
import { SummonerModuleEventType } from './SummonerModuleEventType';

/** The player's own figure. It announces `SummonerModuleEventType`. */
@RegisterManager
@RegisterClass('SummonerModule')
export class SummonerModule extends BaseManager {
  static get Ins() {
    return single(SummonerModule);
  }

  private _info?: SummonerInfo;

  /** Nothing before the login. */
  get info(): SummonerInfo | undefined {
    return this._info;
  }

  override onLogout(): void {
    this._info = undefined;
  }

  setInfo(info: SummonerInfo | undefined): void {
    this._info = info;
    this.emit(SummonerModuleEventType.InfoChanged);
  }
}
