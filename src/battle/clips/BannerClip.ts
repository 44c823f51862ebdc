import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { BattleType } from '../../data/BattleType';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';
import { UIMgr } from '../../ui/view/UIMgr';
import { BattleModule } from '../view/BattleModule';

const VIEW = 'BannerView';
/** In place of a banner's name. */
const NO_BANNER = 'none';

@RegisterClass('BannerClipData')
export class BannerClipData extends TimelineClipData {
  /** The banner, which is also its animation. */
  background = '';
}

/** The adventure goes on beneath the windows that the player opens. */
const isCovered = (type: BattleType) =>
  type === BattleType.Risk && UIMgr.Ins.getViews(ViewLayerType.Window).some(({ takesTouches }) => takesTouches);

/** A banner over the whole screen, if the player looks at the battle. */
@RegisterClass('BannerClip')
export class BannerClip extends TimelineClip<BannerClipData> {
  protected override onPlay(): void {
    const { background } = this.data;
    const record = BattleModule.Ins.getBattle(this.owner?.uuid ?? '');
    const type = record?.battleType;
    const isSeen = type !== undefined && BattleModule.Ins.getScene(type)?.focused && !isCovered(type);
    if (isSeen && background && background !== NO_BANNER) UIMgr.Ins.open(VIEW, ViewLayerType.Window, [background]);
    else this.remaining = 0;
  }

  override finish(): void {
    UIMgr.Ins.close(VIEW);
    super.finish();
  }
}
