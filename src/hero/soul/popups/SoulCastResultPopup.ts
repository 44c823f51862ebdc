import { RegisterClass } from '../../../core/base/RegisterClass';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { HeroModule } from '../../HeroModule';
import { HeroSuccessPopup } from '../../obtain/HeroSuccessPopup';
import { SoulCastState } from '../SoulCastState';
import { SAMPLE, sampleCasting } from '../sampleCasting';
import type { NameValueRow } from './NameValueRow';

interface SoulCastResultArgs {
  uuid: string;
  /** Before the element was cast. */
  stage: number;
  closeCb?(): void;
}

/** 改造: one more element of a hero is cast. */
@RegisterClass('SoulCastResultPopup')
export class SoulCastResultPopup extends HeroSuccessPopup<SoulCastResultArgs> {
  private readonly oldLabel = this.c('oldLabel', GameLabel);
  private readonly levelArrow = this.g('levelArrow');
  private readonly newLabel = this.c('newLabel', GameLabel);
  private readonly gains = this.c('gains', LayoutListView<NameValueRow>);

  override onOpen(args: SoulCastResultArgs): void {
    super.onOpen(args);
    const { uuid, stage } = args;
    const hero = HeroModule.Ins.getHero(uuid);
    if (!hero) return;
    const [element, level] = [SoulCastState.castOf(stage), SoulCastState.realmOf(stage)];
    this.showHero(hero);
    this.oldLabel.string = SoulCastState.elementLevelName(element, level);
    this.newLabel.string = SoulCastState.elementLevelName(element, level + 1);
    for (const node of [this.oldLabel.node, this.levelArrow]) node.active = level > 0;
    this.gains.items = (SoulCastState.nextRow(hero.code, stage)?.attrs ?? []).map(([id, value]) => ({
      name: EntityConfigUtil.attrName(id),
      value: `+${EntityConfigUtil.attrText(id, value)}`,
    }));
  }

  protected override onClose(): void {
    this.args.closeCb?.();
  }
}

sampleArgs(SoulCastResultPopup, () => {
  sampleCasting();
  return { uuid: SAMPLE, stage: 13 };
});
