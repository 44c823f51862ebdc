import { configOf } from '../core/tables/configOf';

/** The least that a guild must have to take part. */
export const warNeeds = {
  members: configOf('GuildWarNeedMember', 0),
  power: configOf('GuildWarNeedPower', 0),
  figure: configOf('GuildWarNeedFigure', 0),
};
