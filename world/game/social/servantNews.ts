import { randomUUID } from 'node:crypto';
import { BattleResult } from '../../../src/data/BattleEnum';
import type { Sent } from '../../../src/net/message/message';
import { PetMailStatus, RecordKind } from '../../../src/social/servant/FriendPetEnum';
import { FriendPetMsg, type PetMail, type PetRecord } from '../../../src/social/servant/FriendPetMsg';
import { DAY, now } from '../../clock';
import { settingOf } from '../../tables/filled';
import { infoOf } from '../briefs';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';

type Event = Sent<typeof PetRecord>;
type Mail = Sent<typeof PetMail> & { uuid: string };

/** What has happened between a player, their master and their servants, the latest last. */
export class Diary {
  readonly events: Event[] = [];

  about(roleId: number): Event[] {
    return this.events.filter(({ master, pet }) => [master?.roleId, pet?.roleId].includes(roleId));
  }
}

/** Letters about fights. */
export class PetMailBox {
  mails: Mail[] = [];

  /** Without a uuid: all. */
  find(uuid: string): Mail[] {
    return this.mails.filter(mail => !uuid || mail.uuid === uuid);
  }

  read(uuid: string): Mail | undefined {
    const mails = this.find(uuid);
    for (const mail of mails) mail.status = PetMailStatus.Read;
    return uuid ? mails[0] : undefined;
  }

  drop(uuid: string): string[] {
    const mails = this.find(uuid);
    this.mails = this.mails.filter(mail => !mails.includes(mail));
    return mails.map(({ uuid }) => uuid);
  }
}

interface News {
  kind: RecordKind;
  /** Of an interaction. */
  id?: number;
  master: Player;
  pet: Player;
  /** A third player, who took part. */
  other?: Player;
  /** Without one, whatever was tried has worked. */
  battle?: { battleResult: BattleResult; battleData: { uuid: string } };
}

/** All who were part of it note it, and get a letter unless they only played together. */
export function tell({ kind, id, battle, ...parties }: News): void {
  const { battleResult = BattleResult.Win } = battle ?? {};
  const named = {
    master: nameOf(parties.master),
    pet: nameOf(parties.pet),
    other: parties.other && nameOf(parties.other),
  };
  const event: Event = { dt: now(), kind, id, battleResult, ...named };
  for (const player of Object.values(parties)) {
    player.get(Diary).events.push(event);
    const roleId = player === parties.master ? parties.pet.roleId : parties.master.roleId;
    player.afterAnswer(() => player.push(FriendPetMsg, 'newPetEvents', { roleId, events: [event] }));
    if (kind !== RecordKind.Interact) write(player, event, battle?.battleData.uuid);
  }
}

const nameOf = (player: Player) => ({ roleId: player.roleId, name: player.get(PlayerRole).info.name });

function write(player: Player, { kind, battleResult, master, pet, other }: Event, battleUuid?: string): void {
  const newMail = {
    uuid: randomUUID(),
    kind,
    battleResult,
    sendDt: now(),
    expireDt: now() + 7 * DAY,
    status: PetMailStatus.Unread,
    master,
    pet,
    otherParty: other,
    battleUuid,
  };
  const box = player.get(PetMailBox);
  box.mails = [...box.mails, newMail].slice(-settingOf('petMailMax'));
  player.afterAnswer(() => player.push(FriendPetMsg, 'newPetMail', { newMail }));
}

/** Whoever reads a letter sees the teams of those it tells of. */
export function withTeams(mail: Mail): Mail {
  const shown = (party: Mail['master']) => party && { ...party, info: infoOf(party.roleId!) };
  return { ...mail, master: shown(mail.master), pet: shown(mail.pet), otherParty: shown(mail.otherParty) };
}
