import { HeroHeadItem } from '../../../battle/formation/board/HeroHeadItem';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { ResPath } from '../../../core/res/ResPath';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { VoidBindSkillPopup } from '../../../hero/bind/VoidBindSkillPopup';
import { costOf } from '../../../hero/growth/costOf';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { HeroTable } from '../../../hero/HeroTable';
import { sampleHeroes } from '../../../hero/sampleHeroes';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { Hero } from '../../../net/records/Hero';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { whenConfirmed } from '../../../ui/common/dialog/whenConfirmed';
import { askWhenSettled } from '../../../ui/view/askWhenSettled';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActRequest } from '../../ActActions';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { ActHeroSwapConfirmPopup } from './ActHeroSwapConfirmPopup';
import { ActHeroSwapPickPopup } from './ActHeroSwapPickPopup';
import { type HeroSwapAction, type HeroSwapConfig, type HeroSwapData, HeroSwapStep, sampleHeroSwap } from './heroSwap';

const { Window } = ViewLayerType;
type Pair = readonly [left: Hero, right: Hero];

/** 灵将置换: two heroes exchange who they are, and each goes on with the growth of the other. It can be taken back. */
@RegisterClass('ActHeroSwapView')
export class ActHeroSwapView extends BaseActView<HeroSwapConfig, HeroSwapData> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly places = ['left', 'right'].map(name => this.c(name, HeroHeadItem));
  private readonly addSigns = ['leftAdd', 'rightAdd'].map(name => this.g(name));
  private readonly pickBtns = ['leftBtn', 'rightBtn'].map(name => this.c(name, ColorBtn));
  private readonly hint = this.c('hint', GameLabel);
  private readonly swapBtn = this.c('swapBtn', ColorCostBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly whirl = this.c('whirl', SpinePlayer);
  private readonly bursts = ['leftBurst', 'rightBurst'].map(name => this.c(name, SpinePlayer));
  /** Uuids of the heroes whom the player would exchange. */
  private chosen = ['', ''];
  private compare?: (preview: Hero) => void;
  /** Shows what the exchange on its way has made of a hero. */
  private celebrate?: () => void;

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.chosen = ['', ''];
  }

  protected override onShow(): void {
    super.onShow();
    const { ConvertResult, HandbookPushed } = HeroModuleEventType;
    this.listen(HeroModule.Ins, ConvertResult, (_, [[preview]]: [Hero[]]) => preview && this.compare?.(preview));
    this.listen(HeroModule.Ins, HandbookPushed, () => {
      this.celebrate?.();
      this.celebrate = undefined;
    });
    this.pickBtns.forEach((button, side) => {
      this.listen(button, TouchEventType.Click, () => this.pick(side));
    });
    this.listen(this.swapBtn, TouchEventType.Click, () => askWhenSettled(() => this.start()));
    this.listen(this.helpBtn, TouchEventType.Click, this.showHelp);
    this.untilHidden(() => {
      this.playing();
      HeroModule.Ins.replaceCollection = false;
    });
  }

  // ---------------------------------------------------------------- what is shown

  /** Two heroes are exchanged, and the player can only take that back. */
  private get isSwapped(): boolean {
    return Boolean(this.data?.swapLeftUuid);
  }

  private get heroes(): (Hero | undefined)[] {
    const { swapLeftUuid = '', swapRightUuid = '' } = this.data ?? {};
    const uuids = this.isSwapped ? [swapLeftUuid, swapRightUuid] : this.chosen;
    return uuids.map(uuid => HeroModule.Ins.getHero(uuid));
  }

  private get cost() {
    const { cost = [], spend = [] } = this.info?.config?.t_const ?? {};
    return (this.isSwapped ? spend : cost).slice(0, 1);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { isSwapped, swapBtn } = this;
    if (isSwapped) this.chosen = ['', ''];
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    this.heroes.forEach((hero, side) => {
      this.places[side]!.data = { hero };
      this.addSigns[side]!.active = !hero;
      this.pickBtns[side]!.node.active = !isSwapped;
    });
    this.hint.string = isSwapped
      ? '两名灵将已互换，回溯后恢复为置换前的样子'
      : '两名灵将互换身份，并继承对方的星级和等级';
    swapBtn.cost = costOf(this.cost);
    swapBtn.string = isSwapped ? '回 溯' : '转 换';
    swapBtn.color = isSwapped ? BtnColor.GREEN : BtnColor.YELLOW;
  }

  private pick(side: number): void {
    const callback = ({ uuid }: Hero) => {
      this.chosen = this.chosen.with(side, uuid);
      this.refresh();
    };
    UIMgr.Ins.open(ActHeroSwapPickPopup, Window, { exclude: this.chosen, callback });
  }

  // ---------------------------------------------------------------- exchanging

  private start(): void {
    const { cost, isSwapped } = this;
    const [left, right] = this.heroes;
    if (!left || !right) toast.show('请先选择两名灵将');
    else if (!isSwapped) this.preview([left, right]);
    else if (!EntityFactory.Ins.checkCost(cost)) toast.show('道具不足');
    else whenConfirmed({ cost, actionText: '，将两名灵将恢复原样？' }, () => this.swap([left, right]));
  }

  private preview(pair: Pair): void {
    const { cost } = this;
    this.compare = UIMgr.Ins.whileHere(newInfo => {
      const useFun = () => this.swap(pair, newInfo);
      UIMgr.Ins.open(ActHeroSwapConfirmPopup, Window, { oldInfo: pair[1], newInfo, cost, useFun });
    });
    this.send(HeroSwapStep.Preview, pair);
  }

  /** What was taken back is told by the hero itself, as it is then. */
  private swap(pair: Pair, newHero?: Hero): void {
    const [, oldHero] = pair;
    this.playEffect(() => {
      const show = UIMgr.Ins.whileHere(() => {
        const spinePath = ResPath.spinePath(newHero ? 'heroswap_success' : 'herorewind_success');
        const now = newHero ?? HeroModule.Ins.heroOfKind(HeroTable.get(oldHero.code)?.heroKind ?? 0) ?? oldHero;
        UIMgr.Ins.open(VoidBindSkillPopup, Window, { oldHero, newHero: now, spinePath, spineAnim: 'idle' });
      });
      this.celebrate = () => {
        if (!newHero) HeroModule.Ins.refreshHandbook();
        show();
      };
      HeroModule.Ins.replaceCollection = true;
      this.send(HeroSwapStep.Swap, pair);
    });
  }

  private send(id: HeroSwapStep, [{ uuid: luuid }, { uuid: ruuid }]: Pair): void {
    this.actNotifyFirst<HeroSwapAction>({ id, luuid, ruuid });
  }

  override onActionRefused(request: ActRequest): void {
    this.celebrate = undefined;
    HeroModule.Ins.replaceCollection = false;
    super.onActionRefused(request);
  }

  private playEffect(onEnd: () => void): void {
    const [first, last] = this.bursts;
    this.playing(this.whirl);
    this.whirl.playOnce('idle', () => {
      this.playing(...this.bursts);
      first!.play('idle', false, true);
      last!.playOnce('idle', () => {
        this.playing();
        onEnd();
      });
    });
  }

  /** Until it ends, nothing else begins: the same two would be changed back. */
  private playing(...shown: SpinePlayer[]): void {
    for (const effect of [this.whirl, ...this.bursts]) {
      effect.setCompletionListener(undefined);
      effect.node.active = shown.includes(effect);
    }
    this.swapBtn.locked = shown.length > 0;
  }
}

sampleArgs(ActHeroSwapView, () => {
  sampleHeroes();
  return sampleAct(EATYE.Act419, sampleHeroSwap, { swapLeftUuid: '401', swapRightUuid: '409' } satisfies HeroSwapData);
});
