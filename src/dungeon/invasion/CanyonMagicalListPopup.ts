import { RegisterClass } from '../../core/base/RegisterClass';
import { TimerMgr } from '../../core/time/TimerMgr';
import { EntityType } from '../../data/EntityType';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SReward } from '../../net/records/SReward';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import type { CanyonMagicalItem } from './CanyonMagicalItem';

/** Seconds between two weapons, and in which the last one appears. */
const INTERVAL = 0.2;
const LAST = 5;

/** The divine weapons that the player has just taken. A tap shows them all at once, the next one closes the window. */
@RegisterClass('CanyonMagicalListPopup')
export class CanyonMagicalListPopup extends PopupView<{ rewards?: SReward }> {
  private readonly title = this.c('title', SpinePlayer);
  private readonly list = this.c('list', ScrollListView<CanyonMagicalItem>);
  private readonly skipLayer = this.g('skipLayer');
  private timer = 0;

  override onOpen({ rewards }: { rewards?: SReward }): void {
    const weapons = (rewards?.magicals ?? []).flatMap(record => {
      const { code, num, uuid } = record;
      return EntityFactory.Ins.create({ kind: EntityType.Magic, code, num, uuid, originData: record }) ?? [];
    });
    this.title.playIntro('gxhd_1', 'gxhd_2');
    this.list.items = weapons.map((entity, i) => ({ entity, delay: INTERVAL * i }));
    this.skipLayer.active = true;
    TimerMgr.Ins.remove(this.timer);
    this.timer = TimerMgr.Ins.once(INTERVAL * weapons.length + LAST, () => this.showAll());
  }

  protected override onShow(): void {
    this.listen(this.skipLayer, 'touch-end', () => {
      for (const i of this.list.items.keys()) this.list.getCellComponent(i)?.skipReveal();
      this.showAll();
      DoubleTap.Ins.noteNews();
    });
    this.untilHidden(() => TimerMgr.Ins.remove(this.timer));
  }

  private showAll(): void {
    TimerMgr.Ins.remove(this.timer);
    this.skipLayer.active = false;
  }
}

sampleArgs(CanyonMagicalListPopup, () => {
  const codes = [110000101, 110000102, 110000103, 110000201, 110000202, 110000002];
  const magicals = codes.map((code, i) => ({ code, num: 1, uuid: `${i}` }));
  return { rewards: ProtoCodec.create(SReward, { magicals }) };
});
