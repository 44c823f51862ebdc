import { RegisterClass } from '../../core/base/RegisterClass';
import { readJson } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { HeroClass } from '../../data/HeroClass';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ItemNeedIcon } from '../../ui/common/item/ItemNeedIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildModule } from '../GuildModule';
import { GuildSkillProxy } from './GuildSkillProxy';
import { gradeOf, SkillGrade } from './GuildSkills';
import type { SkillAttrItem } from './SkillAttrItem';
import { BATCH, nextBatch, type SkillBatch } from './skillPrices';
import type { GuildSkillRow } from './skillTables';

/** The chosen skill: what it gives, and what its next level takes. */
@RegisterClass('SkillStepPanel')
export class SkillStepPanel extends NodePanel {
  private readonly skillName = this.c('skillName', GameLabel);
  private readonly attrs = this.c('attrs', LayoutListView<SkillAttrItem>);
  private readonly needNote = this.c('needNote', GameLabel);
  private readonly topNote = this.g('topNote');
  private readonly costs = this.c('costs', LayoutListView<ItemNeedIcon>);
  private readonly upgradeBtn = this.c('upgradeBtn', ColorBtn);
  private classId = HeroClass.Common;
  private kind = 0;
  /** What a tap on the button learns, at the price that the player sees. */
  private batch: SkillBatch = { levels: 0, price: [] };

  protected override onShow(): void {
    this.listen(this.upgradeBtn, TouchEventType.Click, this.upgrade);
  }

  override refresh(classId: HeroClass, kind: number): void {
    this.classId = classId;
    this.kind = kind;
    this.batch = nextBatch(classId, kind);
    const { skills } = GuildModule.Ins;
    const level = skills.getSkillLevel(classId, kind);
    const row = skills.rowOf(classId, kind, level);
    const next = skills.rowOf(classId, kind, level + 1);
    this.skillName.string = (row ?? next)?.name ?? '';
    this.showAttrs(row, next);
    this.topNote.active = level > 0 && !next;
    this.needNote.string = next ? this.needOf(next) : level ? '' : '该职业暂无此类道法';
    const canLearn = next !== undefined && this.isUnlocked;
    this.costs.node.active = canLearn;
    this.costs.items = this.batch.price.map(triple => ({ triple, showHave: true }));
    this.upgradeBtn.node.active = canLearn;
    this.upgradeBtn.string = this.batch.levels === BATCH ? `升${BATCH}级` : '升级';
    this.upgradeBtn.isGrey = !next || !skills.checkCost(next);
  }

  private get isUnlocked(): boolean {
    const { classId, kind } = this;
    const { skills } = GuildModule.Ins;
    return skills.getSkillLevel(classId, kind) > 0 || skills.checkSkillConditions(classId, kind, 1);
  }

  private showAttrs(row: GuildSkillRow | undefined, next: GuildSkillRow | undefined): void {
    const later = attrsOf(next);
    this.attrs.items = attrsOf(row ?? next).map(([id, value], i) => ({
      current: row ? textOf([id, value]) : `${EntityConfigUtil.attrName(id)} +0`,
      next: later[i] ? textOf(later[i]) : '+0',
      isMax: !next,
    }));
  }

  /** What the others of the class must be able to do first. */
  private needOf({ condition }: GuildSkillRow): string {
    if (this.isUnlocked) return '';
    if (gradeOf(this.kind) === SkillGrade.Senior) {
      return condition?.length ? '需要所有前置技能达到要求' : '需要任意一个前置技能达到要求';
    }
    const [[, level] = []] = condition ?? [];
    return level === undefined ? '数据错误' : `需要上一个技能达到${level}级`;
  }

  private upgrade(): void {
    const { classId, kind, batch } = this;
    if (!batch.levels || !GuildModule.Ins.skills.isKnown) return;
    if (!EntityFactory.Ins.checkCost(batch.price, true)) return;
    if (this.isUnlocked) GuildSkillProxy.Ins.upgradeSkill({ classId, kind, num: batch.levels });
    else toast.show('解锁条件不足');
  }
}

type Attr = readonly [id: number, value: number];

const attrsOf = (row: GuildSkillRow | undefined) =>
  readJson<readonly Attr[]>(row?.skillAttrs, 'Skill attributes') ?? [];

const textOf = ([id, value]: Attr) =>
  `${EntityConfigUtil.attrName(id)} +${EntityConfigUtil.attrValue(id, value)}${EntityConfigUtil.attrSuffix(id)}`;
