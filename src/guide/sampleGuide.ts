/*
 * Makes the table's first lesson active at its first step with a tip, by setting the module's
 * flows directly. That lesson has to have such a step.
 */
import { GuideFlow } from './GuideFlow';
import { GuideModule } from './GuideModule';
import { GuideTable } from './GuideTable';

/** The first thing that the tutorial says, somewhere on the screen. */
export function sampleGuide(): undefined {
  const flow = new GuideFlow(GuideTable.store.valueAt(0)!);
  const step = flow.steps.find(({ tip }) => tip.length)!;
  const middle = 'nodePos(GuideView,touchLayer)';
  // The same point twice with room of 70 gives a square of 140, moved by (-120, -200).
  Object.assign(step, { targetFormula: `rectBetween(${middle},${middle},-120,-200,70)` });
  flow.stepIndex = step.index;
  GuideModule.Ins.flows.set(flow.id, flow);
  GuideModule.Ins.activeFlowIds = [flow.id];
}
