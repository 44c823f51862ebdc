import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import type { Node } from '../../engine/Node';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { BTN_TYPE } from './BTN_ID';
import { gridLook } from './gridLook';
import { MainBtnRegistry } from './MainBtnRegistry';
import type { MainIconButton } from './MainIconButton';

const PER_ROW = 6;
/** From one button to the next. */
const STEP = { x: 88, y: 110 };
/** The first one, in the upper right corner. */
const FIRST = { x: -30, y: -60 };
/** Buttons of both heights end at the same line above. */
const WITHOUT_TIME = 15;
/** As far as the reward for stages leaves room. */
const BEFORE_EXPAND_BTN = 26;

/** The activities' buttons. Folded, it shows only those that the tables have pinned. */
export class MainBtnGrid {
  private pinned: MainIconButton[] = [];
  private others: MainIconButton[] = [];
  private isFolded = false;

  constructor(
    private readonly node: Node,
    private readonly expandBtn: Node,
  ) {
    expandBtn.getComponent(ScaleButton)!.on(TouchEventType.Click, this.toggle, this);
  }

  /** The tables have the last word on how an entry looks, and that stays so. */
  static dress(id: number): void {
    const entry = MainBtnRegistry.btnConfigs[id];
    if (!entry) return;
    const { picture, caption, isTimed } = gridLook(id);
    if (picture) entry.icon = ResPath.iconPath(picture);
    if (caption) entry.label = caption;
    if (!isTimed) entry.timeFunc = undefined;
    entry.showType = BTN_TYPE.ACTIVITY;
  }

  layout(shown: readonly { id: number; button: MainIconButton }[], unfold: boolean): void {
    if (unfold) this.isFolded = false;
    this.pinned = shown.filter(({ id }) => gridLook(id).isPinned).map(({ button }) => button);
    this.others = shown.map(({ button }) => button).filter(button => !this.pinned.includes(button));
    for (const { root } of [...this.pinned, ...this.others]) this.node.addChild(root);
    this.place();
  }

  private toggle(): void {
    DoubleTap.Ins.noteNews(); // another button stands there now
    this.isFolded = !this.isFolded;
    // Their countdowns have stood still.
    if (!this.isFolded) for (const button of this.others) button.refresh();
    this.place();
  }

  private place(): void {
    const { pinned, others, isFolded, expandBtn } = this;
    const visible = isFolded ? pinned : [...pinned, ...others];
    for (const button of [...pinned, ...others]) button.root.active = visible.includes(button);
    visible.forEach((button, i) => {
      const { x, y } = placeOf(i);
      button.root.setPosition(x, button.hasCountdown ? y : y + WITHOUT_TIME);
    });
    const { x, y } = placeOf(visible.length);
    expandBtn.setPosition(x - BEFORE_EXPAND_BTN, y);
    expandBtn.active = others.length > 0;
    expandBtn.getChild('arrow')!.angle = isFolded ? 180 : 0;
    expandBtn.getChild('dot')!.active =
      isFolded && others.some(({ data }) => RedDotMgr.Ins.hasDot(data!.noticeType ?? 0));
  }
}

const placeOf = (i: number) => ({
  x: FIRST.x - STEP.x * (i % PER_ROW),
  y: FIRST.y - STEP.y * Math.floor(i / PER_ROW),
});
