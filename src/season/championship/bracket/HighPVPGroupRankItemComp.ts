import { RegisterClass } from '../../../core/base/RegisterClass';
import { readJson } from '../../../core/base/readJson';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { NumFormat } from '../../../core/text/NumFormat';
import { RankMedals } from '../../../data/GameConst';
import { field } from '../../../engine/fields';
import type { RankEntry } from '../../../net/records/RankEntry';
import type { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { placeRow } from '../../../ui/common/rank/placeRow';
import { BaseItem } from '../../../ui/list/BaseItem';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ScaleButton } from '../../../ui/widgets/ScaleButton';

/** A place in the championship. The button leads to the player's matches. */
@RegisterClass('HighPVPGroupRankItemComp')
export class HighPVPGroupRankItemComp extends BaseItem<{ entry: RankEntry; isSelf?: boolean }> {
  /** Lies on the plain row. */
  @field itemBg!: GameSprite;
  @field medal!: GameSprite;
  @field rankTxt!: GameLabel;
  @field head!: HeadIconComponent;
  @field nameTxt!: GameLabel;
  @field serverTxt!: GameLabel;
  @field powerTxt!: GameLabel;
  @field scoreTxt!: GameLabel;
  @field recordBtn!: ScaleButton;

  override onEnable(): void {
    super.onEnable();
    this.head.interactive = false;
    this.listen(this.recordBtn, TouchEventType.Click, () => {
      const { roleId } = this.data.entry.playerBaseInfo ?? {};
      UIMgr.Ins.open('HighPVPBattleRecordView', ViewLayerType.Window, { roleId });
    });
  }

  override onRefresh(): void {
    const { entry, isSelf } = this.data;
    const { rank, key, playerBaseInfo: base, additionInfo } = entry;
    const medal = RankMedals[rank];
    this.itemBg.source = isSelf ? '' : placeRow(rank);
    this.medal.source = medal ?? '';
    this.rankTxt.string = medal ? '' : String(rank);
    this.head.data = { base };
    this.nameTxt.string = base?.name ?? '';
    this.serverTxt.string = base ? `[${base.serverNo}]服` : '';
    this.powerTxt.string = NumFormat.formatNum(readJson<{ power?: number }>(additionInfo, 'A power')?.power ?? 0);
    this.scoreTxt.string = String(key);
  }
}
