import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { LackTipType } from '../../../data/LackTipType';
import { RuneTable } from '../../../equip/rune/runeTables';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { sampleArgs } from '../../../ui/view/samples';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActAnswer, ActRequest } from '../../ActActions';
import type { ActArgs } from '../../view/ActWindow';
import { RuneChangeView, refusalOf, runeThing } from './RuneChangeView';
import { RuneSwapModule, type SwapChoice } from './RuneSwapModule';
import {
  blueprintPrice,
  CUSTOM_LEVEL,
  RuneItemType,
  RuneSelectType,
  type RuneSwapConfig,
  type RuneSwapRequest,
  runePrice,
} from './runeSwap';
import { sampleRuneSwap } from './sampleRuneSwap';
import { sampleSwapArgs } from './sampleSwapArgs';

const FULL = 100;
const NOTHING_CHOSEN = '请先放入并选择要置换的符文或图纸';

/** 女巫的实验室: a rune becomes another one of its level, and a blueprint another blueprint. */
@RegisterClass('ActRuneSwapView')
export class ActRuneSwapView extends RuneChangeView<RuneSwapConfig> {
  private readonly brew = this.c('brew', ProgressBarEx);
  private readonly flash = this.c('flash', SpinePlayer);

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.brew.init(0, FULL);
    this.endFlash();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(MainStateMgr.Ins, MainStateEventType.RewardPopupClosed, () => {
      this.brew.curValue = 0;
    });
    this.untilHidden(() => this.endFlash());
  }

  protected showChoice({ rune, blueprint, result }: SwapChoice): void {
    const thing = (code: number) => (blueprint && code ? { kind: EntityType.Item, code } : runeThing(code));
    this.source.data = { thing: thing(blueprint || (rune?.code ?? 0)), hint: '放入符文或图纸' };
    this.result.data = { thing: rune || blueprint ? thing(result) : undefined, hint: '选择置换目标' };
  }

  protected priceOf(config: RuneSwapConfig, { rune, blueprint }: SwapChoice): readonly Thing[] | undefined {
    const price = blueprint ? blueprintPrice(config) : runePrice(config, RuneTable.get(rune?.code ?? 0));
    return price && [price];
  }

  protected pickResult({ rune, blueprint }: SwapChoice): void {
    const itemType = blueprint ? RuneItemType.Drawing : RuneItemType.Rune;
    if (rune || blueprint) this.choose({ runeSelectType: RuneSelectType.Select, itemType });
    else toast.show(NOTHING_CHOSEN);
  }

  protected swap(choice: SwapChoice): void {
    const { rune, blueprint, result } = choice;
    const price = this.price(choice);
    if (!price) toast.show('该符文无法置换');
    else if (!EntityFactory.Ins.checkCost(price, true, LackTipType.Panel)) return;
    else if (!(rune || blueprint) || !result) toast.show(NOTHING_CHOSEN);
    else if (blueprint) this.swapBlueprint(choice);
    else this.swapRune(choice);
  }

  private swapBlueprint({ blueprint: oldCode, result: newCode }: SwapChoice): void {
    const [, [kind]] = this.info!.config!;
    if (oldCode === newCode) toast.show('相同的图纸无需置换');
    else this.send({ kind, replacementInfo: [{ oldCode, newCode, num: 1, customAttrId: 0 }] });
  }

  private swapRune(choice: SwapChoice): void {
    const { rune, result: code } = choice;
    const [[kind]] = this.info!.config!;
    const isCustom = RuneTable.get(code)!.level >= CUSTOM_LEVEL;
    const customAttrId = isCustom ? choice.customAttrId : 0;
    const refusal = refusalOf(choice) || (isCustom && !customAttrId && '请先选择一条自选属性');
    if (refusal) toast.show(refusal);
    else this.send({ kind, replacementInfo: [{ uuid: rune!.uuid, code, customAttrId }] });
  }

  private send(request: RuneSwapRequest): void {
    this.brew.curValue = FULL;
    this.flash.node.active = true;
    this.flash.playOnce('idle', () => this.endFlash());
    this.actNotifyFirst<RuneSwapRequest>(request, { put: RuneSwapModule.Ins.choice.put });
  }

  private endFlash(): void {
    this.flash.setCompletionListener(undefined);
    this.flash.node.active = false;
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    RuneSwapModule.Ins.takeOut(request['put']);
    toast.show('置换成功');
    super.onActionResult(request, answer);
    this.refresh();
  }

  override onActionRefused(request: ActRequest): void {
    this.brew.curValue = 0;
    this.endFlash();
    super.onActionRefused(request);
  }
}

sampleArgs(ActRuneSwapView, () => sampleSwapArgs(EATYE.Act338, sampleRuneSwap));
