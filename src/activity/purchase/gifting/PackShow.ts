import { RandomUtil } from '../../../core/math/RandomUtil';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { CostList } from '../../../ui/common/cost/CostList';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { FloatTips } from '../../../ui/common/toast/FloatTips';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GiftingData, PackRow } from './gifting';

/** Advertises the packs: shows one after the other, praises the chosen one and tells who has bought something. */
export class PackShow extends NodePanel {
  private readonly display = this.g('display');
  private readonly item = this.c('item', ItemIcon);
  private readonly price = this.c('itemPrice', CostList);
  private readonly speech = this.g('speech');
  private readonly slogan = this.c('slogan', GameLabel);
  private readonly ticker = this.g('gp_pop');
  /** The pack that it speaks of. */
  private praised?: PackRow;

  protected override onHide(): void {
    this.stop();
    stopTweens(this.speech);
    this.praised = undefined;
  }

  /** From the first pack on. */
  play(packs: readonly PackRow[], { buyLog = [] }: GiftingData): void {
    this.stop();
    this.display.active = packs.length > 0;
    if (packs.length) this.showInTurn(packs);
    if (buyLog.length) this.tellOf(buyLog);
  }

  /** The chosen pack, if there is one. */
  praise(pack: PackRow | undefined): void {
    if (pack && pack.id === this.praised?.id) return;
    this.praised = pack;
    const say = () => {
      this.slogan.string = RandomUtil.pick(pack?.slogans) ?? '';
    };
    stopTweens(this.speech);
    this.speech.opacity = 255;
    this.speech.active = Boolean(pack?.slogans.length);
    say();
    tween(this.speech).delay(2).to(0.2, { opacity: 0 }).call(say).to(0.2, { opacity: 255 }).repeatForever().start();
  }

  private stop(): void {
    stopTweens(this.display);
    stopTweens(this.ticker);
    FloatTips.Ins.clear();
  }

  /** Every ten seconds another one. */
  private showInTurn(packs: readonly PackRow[]): void {
    let index = 0;
    const show = () => {
      const { rewardItem, cost } = packs[index]!;
      const [kind = 0, code = 0] = rewardItem[0] ?? [];
      this.item.data = { kind, code };
      this.price.setData({ costs: cost.slice(0, 1) });
      index = (index + 1) % packs.length;
    };
    show();
    this.display.opacity = 255;
    const change = tween<Node>().to(1, { opacity: 0 }).delay(1).call(show).to(1, { opacity: 255 }).delay(7);
    tween(this.display).delay(10).sequence(change.repeatForever()).start();
  }

  private tellOf(log: NonNullable<GiftingData['buyLog']>): void {
    let next = 0;
    const tell = (index: number) => {
      const [buyer, [[kind, code] = [0, 0]]] = log[index]!;
      const name = EntityFactory.Ins.createByType(kind, code)?.name ?? '';
      FloatTips.Ins.showPurchase(buyer, name, index % 2 === 0, this.ticker.toWorld(), this.ticker);
    };
    tell(0);
    const tellNext = () => {
      tell(next);
      next = (next + 1) % log.length;
    };
    tween(this.ticker).delay(2).call(tellNext).repeatForever().start();
  }
}
