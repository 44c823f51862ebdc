import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { ResPath } from '../../../core/res/ResPath';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { toRecords } from '../../../ui/common/item/ItemGrid';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { showInRow } from '../showInRow';
import type { ActRoundRewardItem } from './ActRoundRewardItem';
import { BountyView } from './BountyView';
import { type BountyData, bountyState } from './bounties';
import type { RoundBountyConfig } from './roundBounty';
import { sampleRoundBounty } from './sampleBounties';

/** A bounty for everybody on a server that has just opened. */
@RegisterClass('ActRoundBountyView')
export class ActRoundBountyView extends BountyView<RoundBountyConfig> {
  readonly things = this.c('itemList', LayoutListView<ActRoundRewardItem>);
  readonly goBtn = this.c('btn_go', ColorBtn);
  private readonly dot = this.g('goDot');

  private get state() {
    return this.info?.config && bountyState(this.info.config, this.data ?? {}, 0);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { state } = this;
    const { config } = this.info ?? {};
    if (!config || !state) return;
    const [[[, tasks] = [0, []]], [look]] = config;
    showInRow(this.things, toRecords(tasks[0]?.[2]), 3);
    this.scene.source = ResPath.uiPath(`bg/${look?.[6]}`);
    this.caption.string = look?.[8] ?? '';
    this.tips.string = look?.[9] ?? '';
    this.showProgress(state);
    this.goBtn.node.active = !state.isDone;
    this.goBtn.string = state.canClaim ? '领取奖励' : '立即前往';
    this.goBtn.color = state.canClaim ? BtnColor.GREEN : BtnColor.BLUE;
    this.dot.active = state.canClaim;
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.goBtn, TouchEventType.Click, () => {
      if (this.state?.canClaim) this.claim();
      else JumpMgr.Ins.jumpTo(this.info?.config?.[1][0]?.[5]);
    });
  }
}

sampleArgs(ActRoundBountyView, () => {
  const tasks = [
    { code: 1, key: 24, received: true },
    { code: 2, key: 24 },
    { code: 3, key: 24 },
  ];
  return sampleAct(EATYE.Act405, sampleRoundBounty, {
    bountyId: 1,
    tasks,
    round: 1,
    accumulated: 84,
  } satisfies BountyData);
});
