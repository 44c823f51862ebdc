import type { RiskBoostPopup } from '../../adventure/boost/RiskBoostPopup';
import { BTN_ID } from '../../adventure/home/BTN_ID';
import type { HangupView } from '../../adventure/home/HangupView';
import { RiskModule } from '../../adventure/RiskModule';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import type { BattleType } from '../../data/BattleType';
import { UIMgr } from '../../ui/view/UIMgr';
import { type GuideFunctions, toNumber } from './GuideFunctions';

const home = () => UIMgr.Ins.getView('HangupView') as HangupView | undefined;
const boosts = () => UIMgr.Ins.getView('RiskBoostPopup') as RiskBoostPopup | undefined;

/** The home screen and its battles. */
export const adventureFunctions: GuideFunctions = {
  /** By the name of a `BTN_ID`. */
  mainButton: ([name]) => home()?.getButton(BTN_ID[name as keyof typeof BTN_ID]),
  /** In the world: the player's own figure. */
  rolePos: () => home()?.figurePos,
  boostItem: ([item]) => boosts()?.getItem(toNumber(item)),

  adventureIdle: () => RiskModule.Ins.isIdle(),
  stage: () => RiskModule.Ins.stageInfo?.stage ?? 0,
  wave: () => RiskModule.Ins.stageInfo?.wave ?? 0,

  /** Behind that wave; with the stage alone, behind the first wave of the next stage. */
  stagePassed([stage, wave]) {
    const { stageInfo } = RiskModule.Ins;
    if (!stageInfo || stage === undefined) return false;
    const [toStage, toWave] = wave === undefined ? [toNumber(stage) + 1, 0] : [toNumber(stage), toNumber(wave)];
    return stageInfo.stage > toStage || (stageInfo.stage === toStage && stageInfo.wave > toWave);
  },

  boostActive: () => RiskModule.Ins.turretId > 0,
  /** The item that the chosen boost costs. */
  boostCostCode: () => boosts()?.selectedItem ?? 0,

  battleRunning: ([type]) =>
    BattleSceneMgr.Ins.isBattleRunning(type === undefined ? undefined : (toNumber(type) as BattleType)),
};
