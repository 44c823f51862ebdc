import { RegisterClass } from '../../core/base/RegisterClass';
import { EffectTipMgr } from '../../ui/common/tips/EffectTipMgr';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import type { GearLevelRowItem } from './GearLevelRowItem';
import { levelRows } from './levelRows';

/** Celebrates a level of a jar. */
@RegisterClass('EssenceGearLevelUpPopup')
export class EssenceGearLevelUpPopup extends PopupView<{ level: number }> {
  /** It is as large as the screen: the darkness behind it takes the taps. */
  override blockInput = false;
  private readonly effect = this.c('win_eff', SpinePlayer);
  private readonly levels = this.c('levels', LayoutListView<GearLevelRowItem>);
  private readonly topNote = this.g('topNote');

  protected override onInit(): void {
    this.effect.setReadyCallback(() => EffectTipMgr.showBones(this.effect, 'EssenceGearLevelUpPopup'));
  }

  override onOpen(): void {
    this.effect.play(this.effect.defaultAction, false, true);
  }

  override refresh(): void {
    const rows = levelRows(this.args.level, '条');
    const isTop = !rows[0]?.next;
    this.topNote.active = isTop;
    this.levels.items = rows.map(row => ({ ...row, centred: isTop }));
  }
}

sampleArgs(EssenceGearLevelUpPopup, () => ({ level: 3 }));
