import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { ActHelpTable } from '../../ActHelpTable';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { isJarClaimed, type JarClaim, type JarConfig, type JarData, sampleJar } from './jar';
import { MilestoneView } from './MilestoneView';
import type { Milestone } from './milestones';

/** Everybody's tasks fill one jar. */
@RegisterClass('ActJarScoreView')
export class ActJarScoreView extends MilestoneView<JarConfig, object> {
  protected override get countingAct(): number {
    return ActHelpTable.get(this.code)?.linkAct || EATYE.Act376;
  }

  private get jar(): JarData {
    return ActModule.Ins.getData<JarData>(this.countingAct) ?? {};
  }

  protected override get milestones(): readonly Milestone[] | undefined {
    return this.info?.config?.[0];
  }

  protected override get count(): number {
    return this.jar.jarScore ?? 0;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.curNum.string = String(this.count);
  }

  protected override isClaimed(id: number): boolean {
    return isJarClaimed(id, this.jar);
  }

  protected override claim(code: number): void {
    this.act<JarClaim>({ center: true, code }, {}, this.countingAct);
  }
}

sampleArgs(ActJarScoreView, () => {
  sampleAct(EATYE.Act376, undefined, { jarScore: 13_540, jarClaimMask: 0b11 } satisfies JarData);
  return sampleAct(EATYE.Act377, sampleJar, {});
});
