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
import { UnderworldTowerModule } from './UnderworldTowerModule';

const card: HubEntry = {
  funcId: FeatureId.UnderworldTower,
  entryName: '勇闯冥府',
  bg: ResPath.uiPath('entry/banner_cavern_underworld'),
  priority: 8,
  redDotKey: RedDotKey.UnderworldTower,
  battleType: BattleType.UnderworldTower,
  isBlock: () => SDKMgr.Ins.isFuncHidden(FeatureId.UnderworldTower),
  getState() {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.UnderworldTower, false);
    const { info } = UnderworldTowerModule.Ins;
    if (!info) return { isOpen: allow, tip1: ext.tip };
    return { isOpen: allow, tip1: `已通关：第${info.floor}层`, tip2: rankLine(RankType.UnderworldTowerRank) };
  },
  onTap: () => void UIMgr.Ins.open('UnderworldTowerView', ViewLayerType.Screen),
};

HunterBountyConfig.Pve.config[FeatureId.UnderworldTower] = card;
