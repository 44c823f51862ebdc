import { RegisterClass } from '../../core/base/RegisterClass';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import { field } from '../../engine/fields';
import { BaseItem } from '../../ui/list/BaseItem';
import type { ImageRichText } from '../../ui/widgets/ImageRichText';
import { openChallenge } from './FriendPetArrestItem';
import { RecordKind } from './FriendPetEnum';
import type { PetRecord } from './FriendPetMsg';
import { FriendPetRecordText } from './FriendPetRecordText';
import { colorText, formatText } from './petMarkup';

const TEXT_COLOR = '604c3f';

/** One line about masters and servants. It lies on the text's own node, which calls it when a link is tapped. */
@RegisterClass('FriendPetRecordItem')
export class FriendPetRecordItem extends BaseItem<{ record: PetRecord }> {
  @field recordTxt!: ImageRichText;

  override onRefresh(): void {
    const { record } = this.data;
    const { kind, id, battleResult, master, pet, other, dt } = record;
    const key = kind === RecordKind.Interact ? id : battleResult || BattleResult.Win;
    const template = FriendPetRecordText.recordText(kind, key, FriendPetRecordText.recordViewer(record));
    const link = FriendPetRecordText.recordLink(record);
    const names = { masterName: master?.name, petName: pet?.name, otherName: other?.name };
    const line = formatText(template, names, {
      nameColor: '358b76',
      textColor: TEXT_COLOR,
      link: link ? { text: link, color: '37702a', handler: 'onLink' } : undefined,
    });
    const [, time = ''] = TimeMgr.Ins.formatDateTime(dt).split(' ');
    this.recordTxt.string = line + colorText(`[${time}]`, TEXT_COLOR);
  }

  /** Whoever has helped the servant away is fought, else the servant who is lost. */
  onLink(): void {
    const { kind, pet, other } = this.data.record;
    const target = kind === RecordKind.AskHelp ? other : pet;
    if (target) openChallenge(target.roleId);
  }
}
