import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { RuneModule } from '../../../equip/rune/RuneModule';
import { RuneTable } from '../../../equip/rune/runeTables';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { sampleArgs } from '../../../ui/view/samples';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActAnswer, ActRequest } from '../../ActActions';
import type { ActArgs } from '../../view/ActWindow';
import { HeldReward } from '../../view/HeldReward';
import { RuneChangeView, refusalOf, runeThing } from './RuneChangeView';
import { RuneSwapModule, type SwapChoice } from './RuneSwapModule';
import { placePrice, type RuneChange, type RunePlaceConfig, RuneSelectType, type RuneSwapRequest } from './runeSwap';
import { sampleRunePlace } from './sampleRuneSwap';
import { sampleSwapArgs } from './sampleSwapArgs';

/** 吉祥如意炉: a rune goes into the furnace, and comes out as another one of its level. */
@RegisterClass('ActRunePlaceView')
export class ActRunePlaceView extends RuneChangeView<RunePlaceConfig> {
  protected override readonly isPlain = true;
  private readonly furnace = this.c('furnace', SpinePlayer);
  private readonly flash = this.c('flash', SpinePlayer);
  private readonly held = new HeldReward();

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.finish();
  }

  protected override onShow(): void {
    super.onShow();
    this.untilHidden(() => this.finish());
  }

  protected showChoice({ rune, result }: SwapChoice): void {
    const hasFree = RuneModule.Ins.allRunes.some(({ heroUuid }) => !heroUuid);
    this.source.data = { thing: runeThing(rune?.code ?? 0), hint: '请放入符文', isBlinking: hasFree };
    this.result.node.active = rune !== undefined;
    this.result.data = { thing: runeThing(result), hint: '请选择符文' };
  }

  protected priceOf(config: RunePlaceConfig, { rune }: SwapChoice): readonly Thing[] | undefined {
    return placePrice(config, RuneTable.get(rune?.code ?? 0));
  }

  protected pickResult({ rune }: SwapChoice): void {
    if (rune) this.choose({ runeSelectType: RuneSelectType.Select });
    else toast.show('未放入符文');
  }

  protected swap(choice: SwapChoice): void {
    const { put, rune, result: code } = choice;
    const price = this.price(choice);
    const refusal = (!rune && '请放入符文') || (!code && '请选择符文') || refusalOf(choice);
    if (refusal) toast.show(refusal);
    else if (!price) toast.show('该符文无法置换');
    else if (EntityFactory.Ins.checkCost(price, true)) {
      const [[kind]] = this.info!.config!;
      const { uuid } = rune!;
      const replacementInfo = [{ uuid, code }];
      this.actNotifyFirst<RuneSwapRequest<RuneChange>>({ kind: kind || EntityType.Rune, replacementInfo }, { put });
    }
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    RuneSwapModule.Ins.takeOut(request['put']);
    this.held.keep(answer);
    this.refresh();
    this.furnace.play('idle2', true);
    this.flash.node.active = true;
    this.flash.playOnce('idle', () => this.finish());
  }

  private finish(): void {
    this.flash.setCompletionListener(undefined);
    this.flash.node.active = false;
    this.furnace.play('idle1', true);
    this.held.show();
  }
}

sampleArgs(ActRunePlaceView, () => sampleSwapArgs(EATYE.Act1338, sampleRunePlace));
