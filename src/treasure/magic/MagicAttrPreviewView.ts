import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { poolTraits, qualityOf, STAR_MIN_QUALITY, traitRow } from './magicRules';

/** Of an entry. */
const [FIRST, LAST] = [0, 5];

/** The traits that a new weapon of that kind may have, and what becomes of them. */
@RegisterClass('MagicAttrPreviewView')
export class MagicAttrPreviewView extends PopupView<{ magicCode: number }> {
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly skills = this.c('skills', LayoutListView<SkillTipIcon>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { magicCode } = this.args;
    const traits = poolTraits(magicCode);
    const attrsAt = (level: number) =>
      EntityConfigUtil.mergeAttrs(traits.flatMap(trait => listOf(traitRow(trait, level)?.attrs).slice(0, 1)));
    const most = new Map(attrsAt(LAST));
    const canGrow = qualityOf(magicCode) >= STAR_MIN_QUALITY;
    this.attrs.items = attrsAt(FIRST).map(([kind, value]) => ({
      kind,
      value,
      valuePrefix: '+',
      toFixed: 2,
      extraValue: canGrow ? most.get(kind) : undefined,
      extraPrefix: '(MAX+',
      extraSuffix: ')',
    }));
    this.skills.items = traits.flatMap(trait => {
      const code = traitRow(trait, LAST)?.skill;
      return code ? [{ code }] : [];
    });
    this.skills.node.parent!.active = this.skills.items.length > 0;
  }
}

sampleArgs(MagicAttrPreviewView, () => ({ magicCode: 110000201 }));
