import { ActModule } from '../../activity/ActModule';
import { readJson } from '../../core/base/readJson';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TimeMgr } from '../../core/time/TimeMgr';
import { Switch } from '../../data/SwitchKey';
import { AdPlacement } from '../../platform/AdPlacement';
import { SDKMgr } from '../../platform/SDKMgr';
import { RiskModule } from '../RiskModule';
import { RiskProxy } from '../RiskProxy';

/** Adverts that bring a boost, and what `ConfigTable` says of them. */
export const boostAds = {
  get isOffered(): boolean {
    return Number(SDKMgr.Ins.getSwitch(Switch.AdOpen, 0)) === 1 && boostAds.left > 0;
  },

  /** A day. */
  get limit(): number {
    return ConfigUtil.getConfig('boostAdLimit') ?? 0;
  },

  get left(): number {
    return boostAds.limit - (RiskModule.Ins.boostInfo?.boostAd?.adCount ?? 0);
  },

  /** Seconds until the next one. */
  get pause(): number {
    const { adDt = 0 } = RiskModule.Ins.boostInfo?.boostAd ?? {};
    return adDt + (ConfigUtil.getConfig('boostAdPause') ?? 0) - TimeMgr.Ins.serverTime();
  },

  /** Which boost, in `TurretTable`, and how many of its items it is worth. */
  get reward(): { code: number; times: number } | undefined {
    const [code, times = 1] = readJson<number[]>(ConfigUtil.getConfig<string>('boostAdReward'), 'boostAdReward') ?? [];
    return code ? { code, times } : undefined;
  },

  /** Whoever has the card for it need not watch. */
  watch(): void {
    if (ActModule.Ins.adFreeActive) RiskProxy.Ins.adBoost();
    else SDKMgr.Ins.sdk.playAds({ slotKey: AdPlacement.Boost });
  },
};
