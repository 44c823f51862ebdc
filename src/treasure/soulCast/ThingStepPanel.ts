import { TouchEventType } from '../../core/events/TouchEventType';
import { BtnColor } from '../../data/BtnColor';
import { Color } from '../../engine/Color';
import { stopTweens } from '../../engine/tween';
import { costOf } from '../../hero/growth/costOf';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { UpArrowLabel } from '../../ui/common/attr/UpArrowLabel';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { materialCount, materialsFor, refusalOf } from './castMaterials';
import { castRises, castSkills } from './castRises';
import { type CastThing, entityOf, priceOf, stageOf } from './castThing';
import type { SkillRiseItem } from './SkillRiseItem';

/** Beside the materials; without them the button stands in the middle. */
const BUTTON_X = 190;
const ENOUGH = Color.fromHex('#00FF00');
const TOO_FEW = Color.fromHex('#FF6062');
/** Seconds. */
const BLINK = 1;

const captions = { level: '升 级', section: '突 破', realm: '突 破' };

/** The next step of a treasure or weapon: what it gives, and what it takes. */
export class ThingStepPanel extends NodePanel {
  private readonly rises = this.c('rises', LayoutListView<UpArrowLabel>);
  private readonly skills = this.c('skills', LayoutListView<SkillRiseItem>);
  private readonly material = this.g('material');
  private readonly addBtn = this.c('addBtn', ScaleButton);
  private readonly addHint = this.g('addHint');
  private readonly materialIcon = this.c('materialIcon', ItemIcon);
  private readonly materialNum = this.c('materialNum', GameLabel);
  private readonly stepBtn = this.c('stepBtn', ColorCostBtn);

  constructor(private readonly buttons: { add(): void; step(): void }) {
    super();
  }

  protected override onShow(): void {
    this.listen(this.addBtn, TouchEventType.Click, () => this.buttons.add());
    this.listen(this.stepBtn, TouchEventType.Click, () => this.buttons.step());
    this.untilHidden(() => stopTweens(this.addHint));
  }

  override refresh(thing: CastThing, keys: readonly string[]): void {
    const { step = 'level' } = stageOf(thing);
    const isBreak = step === 'section';
    const price = priceOf(thing);
    this.rises.items = castRises(thing);
    this.skills.items = castSkills(thing);
    this.material.active = isBreak;
    this.stepBtn.node.x = isBreak ? BUTTON_X : 0;
    this.stepBtn.cost = costOf(price);
    this.stepBtn.string = captions[step];
    const canPay = isBreak ? keys.length >= materialCount(thing) : EntityFactory.Ins.checkCost(price);
    this.stepBtn.color = canPay ? BtnColor.YELLOW : BtnColor.GRAY;
    if (isBreak) this.showMaterials(thing, keys);
  }

  private showMaterials(thing: CastThing, keys: readonly string[]): void {
    const needed = materialCount(thing);
    const materials = materialsFor(thing);
    const first = materials.find(({ key }) => key === keys[0]);
    this.materialNum.string = `${keys.length}/${needed}`;
    this.materialNum.node.color = keys.length >= needed ? ENOUGH : TOO_FEW;
    this.materialIcon.loader = first && entityOf(first.thing);
    stopTweens(this.addHint);
    this.addHint.active = !first;
    this.addHint.opacity = 255;
    const hasEnough = materials.filter(each => !refusalOf(each)).length >= needed;
    if (!first && hasEnough) NodeUtil.blink(this.addHint, BLINK).start();
  }
}
