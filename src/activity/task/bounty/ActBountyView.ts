import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { toValues } from '../../../net/entity/RewardList';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { whenConfirmed } from '../../../ui/common/dialog/whenConfirmed';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { askWhenSettled } from '../../../ui/view/askWhenSettled';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import type { ActBountyKindItem } from './ActBountyKindItem';
import { BountyView } from './BountyView';
import { type BountyConfig, type BountyData, type BountyPick, bountyState } from './bounties';
import { bountyLooks } from './bountyLooks';
import { sampleBounties } from './sampleBounties';

/** On the upper edge of the chest. */
const DOT = { x: 84, y: 76 };

/** The player takes on one of three bounties, for good, and is paid for what they do anyway. */
@RegisterClass('ActBountyView')
export class ActBountyView extends BountyView<BountyConfig> {
  private readonly topTips = this.g('topTips');
  private readonly chosenTip = this.g('chosenTip');
  readonly setBtn = this.c('setBtn', ColorBtn);
  readonly kinds = this.c('kinds', LayoutListView<ActBountyKindItem>);
  readonly frame = this.c('frame', ScaleButton);
  private readonly frameCaption = this.g('frameCaption');
  private readonly claimSign = this.g('claimSign');
  /** The kind that they look at before that. */
  private looked = 0;

  private get place(): number {
    const { bountyId } = this.data ?? {};
    return bountyId ? bountyId - 1 : this.looked;
  }

  private get state() {
    return this.info?.config && bountyState(this.info.config, this.data ?? {}, this.place);
  }

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.looked = 0;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { place, state } = this;
    const isPicked = Boolean(this.data?.bountyId);
    const { scene, caption, tips } = bountyLooks[place]!;
    this.scene.source = scene;
    this.caption.string = caption;
    this.tips.string = tips;
    if (state) this.showProgress(state);
    this.claimSign.active = state?.canClaim ?? false;
    if (state?.canClaim) RedDotMgr.Ins.showSimpleDot(this.frame.node, DOT);
    else RedDotMgr.Ins.hideSimpleDot(this.frame.node);
    this.frameCaption.active = !state?.canClaim && !state?.isDone;
    this.topTips.active = this.setBtn.node.active = !isPicked;
    this.chosenTip.active = isPicked;
    this.kinds.items = (this.info?.config?.[0] ?? []).map(([, , [[kind, code] = [0, 0]] = []], i) => ({
      ...bountyLooks[i]!,
      icon: EntityFactory.Ins.createByType(kind, code)?.icon ?? '',
      isPicked: i === place,
      dimmed: isPicked && i !== place,
      onTap: () => this.lookAt(i),
    }));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.setBtn, TouchEventType.Click, this.pick);
    this.listen(this.frame, TouchEventType.Click, this.onFrame);
  }

  private lookAt(place: number): void {
    if (this.data?.bountyId || place === this.looked) return;
    this.looked = place;
    this.refresh();
  }

  private pick(): void {
    askWhenSettled(() => {
      if (this.data?.bountyId) return;
      const { name, aim } = bountyLooks[this.looked]!;
      const id = this.looked + 1;
      whenConfirmed({ message: `确定领取「${name}」吗？\n${aim}即可累积进度\n选定后不可更改` }, () =>
        this.actNotifyFirst<BountyPick>({ id }),
      );
    });
  }

  private onFrame(): void {
    const { state } = this;
    if (state?.canClaim) this.claim();
    else if (state?.isDone) toast.show('悬赏已全部完成');
    else {
      const things = this.info?.config?.[0][this.place]?.[1][0]?.[2] ?? [];
      const rewards = EntityFactory.Ins.createRewardList(toValues(things));
      if (rewards) UIMgr.Ins.open('RewardListPopup', ViewLayerType.Window, { rewards });
    }
  }
}

sampleArgs(ActBountyView, () =>
  sampleAct(EATYE.Act352, sampleBounties, {
    bountyId: 1,
    tasks: [{ code: 1, key: 12 }],
    round: 3,
    accumulated: 42,
  } satisfies BountyData),
);
