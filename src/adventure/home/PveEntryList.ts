import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { JumpMgr } from '../../core/open/JumpMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { HunterBountyConfig } from '../../ui/state/HunterBountyConfig';
import { UIMgr } from '../../ui/view/UIMgr';
import { iconOf } from './buttons/addButtons';

interface PveEntry {
  enable: boolean;
  /** A path of `ResPath`. */
  icon: string;
  module: FeatureId;
  /** Name of an animation around the picture. */
  effect?: string;
  noticeType?: RedDotKey;
  clickFunc?(): void;
}

/** Ways from the main screen to where heroes are won and put to use, as a list. No screen shows it at present. */
export const PveEntryList: readonly PveEntry[] = [
  {
    enable: true,
    icon: iconOf('summon'),
    module: FeatureId.Zero,
    clickFunc: () => JumpMgr.Ins.jumpTo(FeatureId.SummonFunc),
  },
  {
    enable: true,
    icon: iconOf('shop'),
    module: FeatureId.BlackMarket,
    noticeType: RedDotKey.BlackMarket,
    clickFunc: () => JumpMgr.Ins.jumpTo(FeatureId.BlackMarket),
  },
  { enable: true, icon: iconOf('magic'), module: FeatureId.Magical },
  {
    enable: true,
    icon: iconOf('challenge'),
    module: FeatureId.PVEPlay,
    noticeType: RedDotKey.MenuBattle,
    clickFunc: () => void UIMgr.Ins.open('EntryListPanel', ViewLayerType.Screen, HunterBountyConfig.Pve),
  },
];
