import { mainPort } from '../boot/login/mainPort';
import { battlePort } from '../ui/clips/battlePort';
import { sceneData } from '../ui/widgets/DataSceneDriver';
import { VoAssetLoader } from './clips/VoAssetLoader';
import { BattleResPath } from './view/BattleResPath';
import { BattleSceneMgr } from './view/BattleSceneMgr';
import { canReact, sideCentre } from './view/stage/ClipPosUtil';
import { EffectPool } from './view/stage/EffectPool';

// What others need of the battles.

mainPort.initBattle = layer => BattleSceneMgr.Ins.init(layer);
sceneData.load = path => VoAssetLoader.Ins.loadJson(path);

battlePort.fullPath = BattleResPath.fullPath;
battlePort.takeEffect = path => EffectPool.Ins.get(path);
battlePort.canReact = canReact;
battlePort.sideAnchor = sideCentre;
