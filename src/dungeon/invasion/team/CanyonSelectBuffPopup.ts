import { RegisterClass } from '../../../core/base/RegisterClass';
import { ListViewEnum } from '../../../core/enums/ListViewEnum';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { configOf } from '../../../core/tables/configOf';
import { TimeMgr } from '../../../core/time/TimeMgr';
import type { PointLike } from '../../../engine/math';
import { tween } from '../../../engine/tween';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { TipsAnswer, type TipsDialogArgs } from '../../../ui/common/dialog/CommonTipsDialog';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { CanyonModule } from '../CanyonModule';
import { CanyonModuleEventType } from '../CanyonModuleEventType';
import type { CanyonBuff, CanyonBuffChoice } from '../CanyonMsg';
import { CanyonProxy } from '../CanyonProxy';
import type { CanyonView } from '../CanyonView';
import type { CanyonWaveView } from '../CanyonWaveView';
import { sampleCanyon } from '../sampleCanyon';
import { CanyonBuffItem } from './CanyonBuffItem';

export interface CanyonSelectBuffParam {
  /** All offers can be taken at once; true unless it is given. */
  showQuickGet?: boolean;
}

const places: readonly PointLike[] = [
  { x: -236, y: 41 },
  { x: 0, y: 158 },
  { x: 236, y: 41 },
];
/** Seconds from one card to the next. */
const STAGGER = 0.2;
const FADE = 0.2;
const DARK = 0.75;

const timeLimit = configOf('canyonBuffSeconds', 10);
/** Whoever has come so far takes all at once. */
const takeAllWave = configOf('canyonTakeAllStage', 0);

/** Here the player chooses a talent for the run, offer by offer. Who takes too long gets the one that the server chooses. */
@RegisterClass('CanyonSelectBuffPopup')
export class CanyonSelectBuffPopup extends PopupView<CanyonSelectBuffParam> {
  override closeOnMaskTap = false;
  override popScale = false;
  private readonly cards = places.map((_, i) => this.c(`item0${i + 1}`, CanyonBuffItem));
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly countdown = this.c('countdown', GameLabel);
  private readonly quickGet = this.g('quickGet');
  private readonly takeAllBtn = this.c('takeAllBtn', ColorBtn);
  private offer?: CanyonBuffChoice;
  /** The player can still choose. */
  private isOpenToChoice = false;
  /** The chosen card is on its way, and the next offer waits for it. */
  private isFlying = false;

  override onOpen({ showQuickGet = true }: CanyonSelectBuffParam = {}): void {
    this.quickGet.active = showQuickGet;
  }

  protected override onShow(): void {
    const canyon = CanyonModule.Ins;
    for (const card of this.cards) {
      this.listen(card.node, ListViewEnum.ItemSelected, () => {
        if (!CanyonProxy.Ins.isChoosing) this.select(card);
      });
    }
    this.listen(this.confirmBtn, TouchEventType.Click, this.confirm);
    this.listen(this.takeAllBtn, TouchEventType.Click, askForAll);
    this.listen(canyon, CanyonModuleEventType.BuffChosen, this.showChoice);
    this.listen(canyon, CanyonModuleEventType.BuffAutoChosen, (_, [chosen]: [CanyonBuff]) => {
      this.select(this.cards.find(({ data }) => data?.info.id === chosen.id) ?? this.selected);
      this.showChoice();
    });
    this.listen(canyon, CanyonModuleEventType.BuffsChanged, () => this.refresh());
    this.everySecond(() => this.showTime());
  }

  protected override onHide(): void {
    this.offer = undefined;
    this.isFlying = false;
  }

  /** The offer stays until it is answered. When the answer was lost, it is no longer among the others. */
  override refresh(): void {
    const [next] = CanyonModule.Ins.buffChoices;
    if (this.isFlying || (next && this.offer && isSame(next, this.offer))) return;
    this.offer = next;
    if (next) this.showOffer(next);
    else this.close(true);
  }

  // ---------------------------------------------------------------- an offer

  private showOffer({ buffList = [] }: CanyonBuffChoice): void {
    this.maskAlpha = DARK;
    this.isOpenToChoice = true;
    this.confirmBtn.node.active = false;
    this.cards.forEach((card, i) => {
      const info = buffList[i];
      card.reset();
      card.data = info && { info, selected: false };
      if (info) card.flyIn(places[i]!, STAGGER * i, () => card === this.cards.at(-1) && this.showConfirm());
    });
    this.showTime();
  }

  /** When all cards are there. */
  private showConfirm(): void {
    const { node } = this.confirmBtn;
    node.active = this.isOpenToChoice;
    node.opacity = 0;
    tween(node).to(FADE, { opacity: 255 }).start();
  }

  private showTime(): void {
    const left = this.offer ? timeLimit() - (TimeMgr.Ins.serverTime() - this.offer.dt) : 0;
    this.closeOnMaskTap = left <= 0; // should the server say nothing, the game goes on
    if (left <= 0) this.endChoice();
    if (this.isOpenToChoice) this.countdown.string = `${Math.ceil(left)}秒后自动选择`;
  }

  private endChoice(): void {
    this.isOpenToChoice = false;
    this.confirmBtn.node.active = false;
    this.countdown.string = '';
  }

  // ---------------------------------------------------------------- the choice

  private get selected(): CanyonBuffItem | undefined {
    return this.cards.find(card => card.selected);
  }

  private select(chosen?: CanyonBuffItem): void {
    for (const card of this.cards) {
      card.selected = card === chosen;
      card.node.zIndex = card === chosen ? 1 : 0;
    }
  }

  private confirm(): void {
    const { selected } = this;
    if (!selected) {
      toast.show('请先选择一个天赋');
      return;
    }
    this.endChoice();
    CanyonProxy.Ins.chooseBuff({ id: selected.data.info.id });
  }

  /** The chosen card flies to where the player finds it again, and the next offer comes. */
  private showChoice(): void {
    const { selected } = this;
    const goal = goalOfCards();
    const goOn = () => {
      this.isFlying = false;
      this.offer = undefined;
      this.refresh();
    };
    this.endChoice();
    this.maskAlpha = 0;
    for (const card of this.cards) if (card !== selected) card.reset();
    this.isFlying = true;
    if (selected && goal) selected.flyTo(goal, goOn);
    else goOn();
  }
}

function goalOfCards(): PointLike | undefined {
  const view = (name: string) => (UIMgr.Ins.isShown(name) ? UIMgr.Ins.getView(name) : undefined);
  const waves = view('CanyonWaveView') as CanyonWaveView | undefined;
  const entry = view('CanyonView') as CanyonView | undefined;
  return waves?.talentBtnWorldPos() ?? entry?.enterBtnWorldPos();
}

function askForAll(): void {
  const wave = takeAllWave();
  if ((CanyonModule.Ins.info?.bestStageId ?? 0) < wave) {
    toast.show(`通关第${wave}波开启`);
    return;
  }
  MainStateMgr.Ins.confirm<TipsDialogArgs>({
    message: '一键获取将由系统代为选择所有天赋，是否继续？',
    clickCB: ({ kind }) => {
      if (kind === TipsAnswer.Confirm) CanyonProxy.Ins.takeAllBuffs();
    },
  });
}

/** Each answer brings all offers anew. */
const isSame = (a: CanyonBuffChoice, b: CanyonBuffChoice) => a.dt === b.dt && idsOf(a) === idsOf(b);
const idsOf = ({ buffList = [] }: CanyonBuffChoice) => buffList.map(({ id }) => id).join();

sampleArgs(CanyonSelectBuffPopup, () => {
  sampleCanyon({}, [9102, 9121, 9131]);
  return {};
});
