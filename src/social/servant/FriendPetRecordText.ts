import { derived } from '../../core/tables/derived';
import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import { RoleModule } from '../../player/RoleModule';
import { RecordKind } from './FriendPetEnum';
import type { MailParty, PetBrief, PetMail, PetRecord } from './FriendPetMsg';
import { colorText } from './petMarkup';
import {
  FriendPetInteractTable,
  type FriendPetMailTextRow,
  FriendPetMailTextTable,
  FriendPetRecordTextTable,
} from './servantTables';

/** As whom the player reads of something that has happened. */
export enum TextViewer {
  /** A third player, who took part. */
  Other = 0,
  Master = 1,
  Pet = 2,
}

/** Whose team a mail shows. */
enum Party {
  Master = 1,
  Pet = 2,
  Other = 3,
  Other2 = 4,
}

const { Other, Master, Pet } = TextViewer;

const textColumns = { [Other]: 'otherText', [Master]: 'masterText', [Pet]: 'petText' } as const;
const showColumns = { [Other]: 'otherShow', [Master]: 'masterShow', [Pet]: 'petShow' } as const;

/** By `RecordKind`, and whether the fight was won. Of two rows for the same, the first one counts. */
const recordRows = derived(
  FriendPetRecordTextTable,
  rows => new Map([...rows.getValues()].reverse().map(row => [`${row.kind}:${row.battleResult}`, row])),
);

/** Here the last one counts. */
const mailRows = derived(
  FriendPetMailTextTable,
  rows => new Map([...rows.getValues()].map(row => [`${row.kind}:${Number(row.battleResult !== 0)}`, row])),
);

const INTERACTION_COLOR = 'e08a2e';
const HOUR = 3600;

/** What masters, servants and others read of what has happened between them. `formatText` puts the names in. */
export class FriendPetRecordText {
  /** Nothing when the player has no part in it. */
  static recordViewer({ master, pet, other }: Pick<PetRecord, 'master' | 'pet' | 'other'>): TextViewer | undefined {
    const isPlayer = (party?: PetBrief | MailParty) =>
      party !== undefined && party.roleId === RoleModule.Ins.info?.roleId;
    if (isPlayer(master)) return Master;
    if (isPlayer(pet)) return Pet;
    return isPlayer(other) ? Other : undefined;
  }

  static mailViewer({ master, pet, otherParty }: PetMail): TextViewer | undefined {
    return FriendPetRecordText.recordViewer({ master, pet, other: otherParty });
  }

  /** `key` is the id of an interaction, and for all else the `BattleResult`. */
  static recordText(kind: RecordKind, key: number, viewer: TextViewer | undefined): string {
    if (viewer === undefined) return '';
    if (kind !== RecordKind.Interact) {
      const results: Record<number, number> = { [BattleResult.Win]: 1, [BattleResult.Lose]: 0 };
      return recordRows().get(`${kind}:${results[key]}`)?.[textColumns[viewer]] ?? '';
    }
    const row = FriendPetInteractTable.get(key);
    if (!row || viewer === Other) return '';
    return colorText(`[${row.name}]`, INTERACTION_COLOR) + row[textColumns[viewer]];
  }

  /** Masters may fight for the servant whom they have lost. */
  static recordLink(record: PetRecord): string {
    const isLost = record.battleResult === BattleResult.Win && FriendPetRecordText.recordViewer(record) === Master;
    if (!isLost) return '';
    if (record.kind === RecordKind.AskHelp) return '立即复仇>>';
    return [RecordKind.Catch, RecordKind.Seize, RecordKind.Rebel].includes(record.kind) ? '再次抓捕>>' : '';
  }

  static mailText(
    kind: RecordKind,
    result: BattleResult,
    viewer: TextViewer | undefined,
  ): { title: string; text: string } {
    const row = mailRow(kind, result);
    return { title: row?.title ?? '未知标题', text: (viewer !== undefined && row?.[textColumns[viewer]]) || '' };
  }

  /** Whose team the mail shows to the player; for `mailParty`. */
  static mailShowParty(mail: PetMail): number {
    const viewer = FriendPetRecordText.mailViewer(mail);
    return (viewer !== undefined && mailRow(mail.kind, mail.battleResult)?.[showColumns[viewer]]) || 0;
  }

  static mailParty({ master, pet, otherParty }: PetMail, party: number): MailParty | undefined {
    if (party === Party.Master) return master;
    if (party === Party.Pet) return pet;
    return party === Party.Other || party === Party.Other2 ? otherParty : undefined;
  }

  static expireText({ expireDt }: PetMail): string {
    const left = expireDt - TimeMgr.Ins.serverTime();
    if (left <= 0) return '已过期';
    if (left > DAY) return `剩余${Math.floor(left / DAY)}天`;
    return left > HOUR ? `剩余${Math.floor(left / HOUR)}时` : `剩余${Math.floor(left / 60)}分`;
  }
}

/** Only a lost fight has a text of its own: without a result it counts as won. */
const mailRow = (kind: RecordKind, result: BattleResult): FriendPetMailTextRow | undefined =>
  mailRows().get(`${kind}:${Number(result !== BattleResult.Lose)}`);
