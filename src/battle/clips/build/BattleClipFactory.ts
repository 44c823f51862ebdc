import { List } from '../../../core/collections/List';
import { Logger } from '../../../core/log/Logger';
import type { ActionNode } from '../../../ui/clips/ActionNode';
import { WaitClipData } from '../../../ui/clips/WaitClip';
import type { BattleRes } from '../../BattleRes';
import { BattleResType } from '../../BattleResType';
import type { BattleRound } from '../../BattleRound';
import { BattleSkillSettings } from '../../BattleSkillSettings';
import { HitClipData } from '../HitClip';
import { SkillCastNotifyClipData } from '../SkillCastNotifyClip';
import { clipBuilders, showTrial } from './clipBuilders';
import { clip, endTurn, FrameClip } from './frameClips';
import type { SkillTriggerCtx } from './SkillTriggerCtx';

/** Makes of what happened in a battle the clips that show it. */
export const BattleClipFactory = {
  /** Whatever nobody can show happens all the same, without a picture. */
  build(parent: ActionNode, result: BattleRes, context: SkillTriggerCtx): void {
    try {
      const build = BattleSkillSettings.testMode ? showTrial : clipBuilders[result.resType];
      build(parent, result, context);
    } catch (error) {
      Logger.error('A result can’t be shown', String(result), error);
      parent.addChild(clip(HitClipData, { HasHit: true }, result));
    }
  },

  /** A round that came from the server. */
  buildRound({ startResults, actionResults, endResults }: BattleRound, context: SkillTriggerCtx): ActionNode {
    const root = new FrameClip();
    let lastCaster = 0;
    for (const results of [startResults, actionResults, endResults]) {
      context.reset();
      for (const result of results ?? []) BattleClipFactory.build(root, result, context);
      lastCaster = context.rootCasterId;
    }
    if (lastCaster > 0) for (const each of endTurn(lastCaster)) root.addChild(each);
    context.reset();
    return root;
  },

  /** Of a battle that is computed here. Nothing when the result joins clips that were made before. */
  buildResult(result: BattleRes, round: number, context: SkillTriggerCtx): ActionNode | undefined {
    const { casterId, skillId } = result;
    if (result.resType === BattleResType.Cmd) {
      const own = new FrameClip();
      BattleClipFactory.build(own, result, context);
      return own;
    }
    const group = context.groupOf(casterId, skillId, round);
    if (group) {
      group.notify.addTargets(new List(result));
      BattleClipFactory.build(group.node, result, context);
      return undefined;
    }
    const node = new FrameClip();
    const notify = clip(SkillCastNotifyClipData, {}, result);
    context.setGroup({ casterId, skillId, round, node, notify });
    BattleClipFactory.build(node, result, context);
    return new FrameClip(node, notify);
  },

  /** For a blow that is split only when it happens. */
  hitClip(result: BattleRes, HitCount: number): ActionNode {
    const knockBack = { HitBack: true, BackDistance: 100, BackOutTime: 0.2, BackHoldTime: 0.2, BackReturnTime: 0.2 };
    return clip(HitClipData, { HasHit: true, IsMultiHit: true, HitCount, HitInterval: 0.4, ...knockBack }, result);
  },

  wait: (Duration: number): ActionNode => clip(WaitClipData, { Duration }),
};
