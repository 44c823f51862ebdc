import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TimerMgr } from '../../core/time/TimerMgr';
import { Graphics } from '../../engine/components/Graphics';
import type { NodeTouchEvent } from '../../engine/input/NodeTouchEvent';
import type { PointLike } from '../../engine/math';
import { reportError } from '../../engine/report';
import { StoryEventType } from '../../story/StoryEventType';
import { StoryMgr } from '../../story/StoryMgr';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { wholeScreen } from '../functions/guideFrame';
import { GuideModule } from '../GuideModule';
import type { GuideStep } from '../GuideStep';
import { sampleGuide } from '../sampleGuide';
import { GuideRect } from '../shapes/GuideRect';
import type { GuideShape } from '../shapes/GuideShape';
import { GuideHand } from './GuideHand';
import { GuideSpot } from './GuideSpot';
import { GuideTip } from './GuideTip';

/** The step as it is shown now. */
interface GuideContext {
  readonly flowID: number;
  readonly stepID: number;
  readonly stepVo: GuideStep;
  /** In the touch layer. Nothing while the target can't be found. */
  readonly shape?: GuideShape;
  /** Touches beside it. */
  missCount: number;
}

/** So many touches beside the target, and the player may leave. */
const PATIENCE = 10;

/** Units: a stage that shakes hasn't moved. */
const JITTER = 4;

/** Seconds: targets move, and some come later than their window. */
const LOOK_AGAIN = 0.25;

/**
 * The present step of the tutorial: a hand taps at its target, a text tells why. Only touches that begin on the target
 * reach the game. `GuideModule` opens and closes it.
 */
@RegisterClass('GuideView')
export class GuideView extends View {
  override blockInput = false;
  override keepCached = true;
  override closeSound = false;
  /** It fills its layer, from whose middle targets are measured. */
  override fitToSafeArea = false;
  /** Developers see the target's shape. */
  debugDrawing = false;
  private readonly touchLayer = this.g('touchLayer');
  private readonly drawing = this.c('drawing', Graphics);
  private readonly skipBtn = this.c('skipBtn', ScaleButton);
  private hand!: GuideHand;
  private spot!: GuideSpot;
  private tip!: GuideTip;
  private context?: GuideContext;
  /** Where the step before had its target, in the tutorial's frame. */
  private lastTarget?: PointLike;
  /** Who has left one lesson may leave the next ones at once. */
  private hasLeft = false;
  /** The step was not reported as touched yet. */
  private awaitingTouch = false;

  protected override onInit(): void {
    this.hand = new GuideHand(this.g('hand'), this.g('arrivalRing'));
    const darks = ['darkLeft', 'darkRight', 'darkAbove', 'darkBelow'].map(name => this.g(name));
    this.spot = new GuideSpot(this.g('shell'), darks, this.g('rim'), this.c('hintRing', SpinePlayer));
    this.tip = new GuideTip(this.g('tips1'), this.g('tipPlate'), this.c('lb_tip1', GameLabel), this.touchLayer);
    this.touchLayer.claimTouch = touch => this.onTouch(touch);
  }

  override onOpen(): void {
    this.apply();
  }

  protected override onShow(): void {
    const timer = TimerMgr.Ins.loop(LOOK_AGAIN, () => this.follow());
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
    this.listen(this.skipBtn, TouchEventType.Click, this.onSkip);
    this.listen(StoryMgr.Ins, StoryEventType.StoryEnd, () => this.onClick());
  }

  /** Who closes it has gone on, for instance with a story. */
  protected override onClose(): void {
    this.doStep();
    this.spot.hide();
    this.hand.rest();
    this.context = this.lastTarget = undefined;
  }

  // ---------------------------------------------------------------- what the player does

  /** The player has done what the step asks for. */
  onClick(): void {
    if (!this.context) return;
    this.awaitingTouch = false;
    GuideModule.Ins.markStepTouched(this.context.flowID, this.context.stepID);
  }

  doStep(): void {
    if (this.awaitingTouch) this.onClick();
  }

  onSkip(): void {
    this.hasLeft = true;
    GuideModule.Ins.skipActiveFlows();
    this.close();
  }

  /** Whether the touch ends here. */
  private onTouch({ location }: NodeTouchEvent): boolean {
    this.follow();
    if (!this.isShown) return false; // nothing is asked of the player any more
    const { context } = this;
    if (context?.shape?.touchIn(this.touchLayer.toLocal(location))) {
      this.onClick();
      return false;
    }
    if (context) {
      context.missCount++;
      if (context.shape) this.spot.show(context.shape);
    }
    this.skipBtn.node.active = !context || this.mayLeave(context);
    return true;
  }

  private mayLeave({ missCount }: GuideContext): boolean {
    return this.hasLeft || missCount >= PATIENCE;
  }

  // ---------------------------------------------------------------- the step

  /** Another step may be due by now, or the target elsewhere. */
  private follow(): void {
    const last = GuideModule.Ins.activeStep();
    if (last && GuideModule.Ins.isStepOver(last)) GuideModule.Ins.checkGuide(true);
    if (!this.isShown) return;
    const step = GuideModule.Ins.activeStep();
    if (step !== this.context?.stepVo || !this.isAt(step && this.findTarget(step))) this.apply();
  }

  /** The target is where it was, or still can't be found. */
  private isAt(target: GuideShape | undefined): boolean {
    const [was, is] = [this.context?.shape?.getOrigin(), target?.getOrigin()];
    return was && is ? was.distance(is) < JITTER : was === is;
  }

  private apply(): void {
    const step = GuideModule.Ins.activeStep();
    if (step !== this.context?.stepVo) this.lastTarget = this.context?.shape?.getOrigin();
    const shape = step && this.findTarget(step);
    // A hint that the player needs stays: the game goes on around it, and we are asked again and again.
    if (step !== this.context?.stepVo || !this.isAt(shape)) this.spot.hide();
    const context = step && this.contextOf(step, shape);
    const center = shape?.center;
    this.hand.point(step?.handType, center);
    this.tip.show(step, center);
    if (step?.actionFormula) run(step.actionFormula);
    this.context = context;
    this.awaitingTouch = context !== undefined;
    this.skipBtn.node.active = context !== undefined && this.mayLeave(context);
    if (this.debugDrawing) context?.shape?.debug(this.drawing);
    else this.drawing.clear();
  }

  private contextOf(step: GuideStep, shape?: GuideShape): GuideContext {
    shape?.mapInto(this.touchLayer, step.offset);
    const missCount = this.context?.stepVo === step ? this.context.missCount : 0;
    return { flowID: step.flowId, stepID: step.id, stepVo: step, shape, missCount };
  }

  /** As the formula gives it. A step without one stays where the last one was. */
  private findTarget({ targetFormula }: GuideStep): GuideShape | undefined {
    if (!targetFormula) {
      const { lastTarget } = this;
      return Object.assign(lastTarget ? new GuideRect(lastTarget, 0, 0) : wholeScreen(), { valid: false });
    }
    const shape = run(targetFormula) as GuideShape | undefined;
    return shape?.size.width ? shape : undefined; // what can't be found has no size
  }
}

/** A faulty formula must not take the player's touches away. */
function run(formula: string): unknown {
  try {
    return GuideModule.Ins.runFormula(formula);
  } catch (error) {
    reportError(error, formula);
    return undefined;
  }
}

sampleArgs(GuideView, sampleGuide);
