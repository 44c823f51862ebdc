import { rankLine } from '../../arena/hall/rankLine';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ResPath } from '../../core/res/ResPath';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import { RankType } from '../../data/RankType';
import { RedDotKey } from '../../data/RedDotKey';
import { SDKMgr } from '../../platform/SDKMgr';
import type { HubEntry } from '../../ui/common/entry/HubEntry';
import { HunterBountyConfig } from '../../ui/state/HunterBountyConfig';
import { UIMgr } from '../../ui/view/UIMgr';
import { DemonTowerModule } from './DemonTowerModule';

const card: HubEntry = {
  funcId: FeatureId.DemonTower,
  entryName: '锁妖塔',
  bg: ResPath.uiPath('entry/banner_night_tower'),
  priority: 1,
  redDotKey: RedDotKey.Towers,
  battleType: [BattleType.DemonTower, BattleType.ProfTower],
  isBlock: () => SDKMgr.Ins.isFuncHidden(FeatureId.DemonTower),
  getState() {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.DemonTower, false);
    const { info, tower } = DemonTowerModule.Ins;
    if (!info) return { isOpen: allow, tip1: allow ? '' : ext.tip };
    const passed = tower.row(info.id - 1)?.name ?? '第0层';
    return { isOpen: allow, tip1: `已通关：${passed}`, tip2: rankLine(RankType.DemonTowerRank) };
  },
  /** With the class towers there is a hall before them. */
  onTap() {
    const hasHall = FunctionOpenMgr.Ins.checkOpen(FeatureId.TowerEntry, false).allow;
    UIMgr.Ins.close('EntryListPanel');
    UIMgr.Ins.open(hasHall ? 'TowerEntryView' : 'DemonTowerView', ViewLayerType.Screen);
  },
};

HunterBountyConfig.Pve.config[FeatureId.DemonTower] = card;
