import { JumpMgr } from '../../../core/open/JumpMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { FeatureId } from '../../../data/FeatureId';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { ActModule } from '../../ActModule';

/** To a challenge, with its pass over it. The way there may take a while, and closes all windows. */
export function openPassAt(feature: FeatureId, id: number): void {
  const main = MainStateMgr.Ins;
  const openPass = () => {
    main.off(MainStateEventType.StateChanged, openPass, main);
    TimerMgr.Ins.once(0, () => ActModule.Ins.openAct(id));
  };
  if (main.state === FeatureId.ChallengeTab) openPass();
  else main.on(MainStateEventType.StateChanged, openPass, main);
  JumpMgr.Ins.jumpTo(feature);
}
