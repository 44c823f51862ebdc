import { GuildOpKind, GuildPosition } from '../GuildEnum';

const { Master, ViceMaster, Elder, Member } = GuildPosition;
const { Transfer, AppointVice, DismissVice, AppointElder, DismissElder, TickOut } = GuildOpKind;

type Offers = Partial<Record<GuildPosition, readonly GuildOpKind[]>>;

/** By the player's own position, then by the other member's. */
const offers: Partial<Record<GuildPosition, Offers>> = {
  [Master]: {
    [ViceMaster]: [Transfer, AppointElder, DismissVice, TickOut],
    [Elder]: [Transfer, AppointVice, DismissElder, TickOut],
    [Member]: [Transfer, AppointVice, AppointElder, TickOut],
  },
  [ViceMaster]: {
    [Elder]: [DismissElder, TickOut],
    [Member]: [AppointElder, TickOut],
  },
  [Elder]: { [Member]: [TickOut] },
};

/** Nothing for members of the same position, or a higher one. */
export const operationsOn = (own: GuildPosition, other: GuildPosition): readonly GuildOpKind[] =>
  offers[own]?.[other] ?? [];

export const operationLabels: Partial<Record<GuildOpKind, string>> = {
  [Transfer]: '转让掌门',
  [AppointVice]: '任命副掌门',
  [DismissVice]: '降为成员',
  [AppointElder]: '任命长老',
  [DismissElder]: '降为成员',
  [TickOut]: '踢出门派',
};
