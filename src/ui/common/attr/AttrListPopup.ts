import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ScrollListView } from '../../list/ScrollListView';
import { PopupView } from '../../view/PopupView';
import { sampleArgs } from '../../view/samples';
import { GameLabel } from '../../widgets/GameLabel';
import { ColorBtn } from '../button/ColorBtn';
import type { AttrListItem, AttrListRow } from './AttrListItem';

interface AttrListArgs {
  title?: string;
  tip?: string;
  configs: readonly AttrListRow[];
}

/** What gives attributes already, and what still could. */
@RegisterClass('AttrListPopup')
export class AttrListPopup extends PopupView<AttrListArgs> {
  private readonly title = this.c('title', GameLabel);
  private readonly lb_tip = this.c('lb_tip', GameLabel);
  private readonly list = this.c('attrs', ScrollListView<AttrListItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh({ title, tip, configs } = this.args): void {
    if (title) this.title.string = title;
    if (tip) this.lb_tip.string = tip;
    this.list.items = configs;
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(AttrListPopup, () => ({
  title: '羁绊属性',
  tip: '集齐同门灵将即可激活',
  configs: [
    { name: '一门双杰', attr: '攻击+5%', isActive: true },
    { name: '三才同心', attr: '生命+8%　防御+3%', isActive: true },
    { name: '四象归元', attr: '攻击+10%' },
    { name: '五行俱全', attr: '全属性+12%' },
    { name: '初入山门', attr: '生命+1200', isActive: true, hideMark: true },
  ],
}));
