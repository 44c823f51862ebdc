import { mainPort } from '../boot/login/mainPort';
import { battlePort } from '../ui/clips/battlePort';
import { entryPort } from '../ui/common/entry/entryPort';
import { menuPort } from '../ui/common/menu/menuPort';
import { sceneData } from '../ui/widgets/DataSceneDriver';
import { VoAssetLoader } from './clips/VoAssetLoader';
import { BattleResPath } from './view/BattleResPath';
import { BattleSceneMgr } from './view/BattleSceneMgr';
import { canReact, sideCentre } from './view/stage/ClipPosUtil';
import { EffectPool } from './view/stage/EffectPool';

// What others need of the battles.

mainPort.initBattle = layer => BattleSceneMgr.Ins.init(layer);
sceneData.load = path => VoAssetLoader.Ins.loadJson(path);

entryPort.resumeBattle = type => BattleSceneMgr.Ins.show(type);
entryPort.releaseBattle = type => BattleSceneMgr.Ins.hide(type);
menuPort.isBattleRunning = type => BattleSceneMgr.Ins.isBattleRunning(type);

battlePort.fullPath = BattleResPath.fullPath;
battlePort.takeEffect = path => EffectPool.Ins.get(path);
battlePort.canReact = canReact;
battlePort.sideAnchor = sideCentre;
