import { RegisterClass } from '../core/base/RegisterClass';
import { listOf } from '../core/base/readJson';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { TouchEventType } from '../core/events/TouchEventType';
import { BtnColor } from '../data/BtnColor';
import { EntityType } from '../data/EntityType';
import type { ToyRecord } from '../net/records/ToyRecord';
import { ColorBtn } from '../ui/common/button/ColorBtn';
import type { CostNeedItem } from '../ui/common/item/CostNeedItem';
import { ItemIcon } from '../ui/common/item/ItemIcon';
import { SkillTipIcon } from '../ui/common/skill/SkillTipIcon';
import { LayoutListView } from '../ui/list/LayoutListView';
import { PopupView } from '../ui/view/PopupView';
import { sampleArgs } from '../ui/view/samples';
import { UIMgr } from '../ui/view/UIMgr';
import type { StarUpAttrRow } from './StarUpAttrRow';
import { sampleToys } from './sampleToys';
import { ToyModule } from './ToyModule';
import { ToyModuleEventType } from './ToyModuleEventType';
import { ToyProxy } from './ToyProxy';
import { ToyStarUpResultPopup } from './ToyStarUpResultPopup';
import { changedSkill, starRises } from './toyStars';
import { ToyTable } from './toyTables';

/** Stands among the skills of a treasure and does nothing. */
const NO_SKILL = 1;

/** What the next star makes of a treasure, and the treasures that it takes; at the last star, what it gives. */
@RegisterClass('ToyStarUpPopup')
export class ToyStarUpPopup extends PopupView<{ toyInfo: ToyRecord }> {
  private readonly curIcon = this.c('curIcon', ItemIcon);
  private readonly nextIcon = this.c('nextIcon', ItemIcon);
  private readonly arrow = this.g('arrow');
  private readonly rows = this.c('rows', LayoutListView<StarUpAttrRow>);
  private readonly skills = this.g('skills');
  private readonly oldSkill = this.c('oldSkill', SkillTipIcon);
  private readonly newSkill = this.c('newSkill', SkillTipIcon);
  /** At the last star. */
  private readonly ownSkills = this.c('ownSkills', LayoutListView<SkillTipIcon>);
  private readonly costs = this.c('costs', LayoutListView<CostNeedItem>);
  private readonly starBtn = this.c('starBtn', ColorBtn);
  private readonly fullLabel = this.g('fullLabel');
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private toy!: ToyRecord;

  override onOpen({ toyInfo }: { toyInfo: ToyRecord }): void {
    this.toy = toyInfo;
  }

  protected override onShow(): void {
    this.listen(this.starBtn, TouchEventType.Click, () => ToyProxy.Ins.upStar(this.toy));
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(ToyModule.Ins, ToyModuleEventType.UpStarred, this.celebrate);
    this.listen(ToyModule.Ins, ToyModuleEventType.Changed, () => this.refresh());
  }

  private celebrate(_: ToyModule, [before, now]: [ToyRecord, ToyRecord?]): void {
    if (before.uuid !== this.toy.uuid || !now) return;
    this.toy = now;
    UIMgr.Ins.open(ToyStarUpResultPopup, ViewLayerType.Window, { toyInfo: before });
  }

  override refresh(): void {
    const toy = ToyModule.Ins.getToy(this.toy.uuid);
    if (!toy) {
      this.close();
      return;
    }
    this.toy = toy;
    const row = ToyTable.get(toy.code)!;
    const next = ToyTable.get(row.nextCode);
    this.curIcon.data = { kind: EntityType.Toy, code: toy.code };
    this.nextIcon.data = next && { kind: EntityType.Toy, code: next.code };
    this.rows.items = starRises(row, next);
    const [oldSkill, newSkill] = next ? changedSkill(row, next) : [];
    this.skills.active = newSkill !== undefined;
    this.oldSkill.data = { code: oldSkill };
    this.newSkill.data = { code: newSkill };
    const own = next || listOf(row.extraAttrs).length ? [] : listOf(row.skills);
    this.ownSkills.items = own.filter(code => code !== NO_SKILL).map(code => ({ code }));
    this.ownSkills.node.active = this.ownSkills.items.length > 0;
    const price = next ? listOf(row.cost) : [];
    // The treasure itself is none of its materials, and neither are those that are worn or have attributes of their own.
    this.costs.items = price.map(([kind, code, num]) => {
      const extraHave = ToyModule.Ins.countFor(toy, code) - ToyModule.Ins.getToyCount(code);
      return { cost: { kind, code, num }, extraHave };
    });
    this.starBtn.color = ToyModule.Ins.canUpStar(toy) ? BtnColor.GREEN : BtnColor.GRAY;
    for (const node of [this.nextIcon.node, this.arrow, this.costs.node, this.starBtn.node])
      node.active = Boolean(next);
    this.fullLabel.active = !next;
  }
}

sampleArgs(ToyStarUpPopup, () => {
  sampleToys();
  return { toyInfo: ToyModule.Ins.getToy('crown')! };
});
