import { configOf } from '../../core/tables/configOf';
import { NumFormat } from '../../core/text/NumFormat';
import { GuildModule } from '../../guild/GuildModule';

const needed = {
  members: configOf('GuildWarNeedMember', 0),
  power: configOf('GuildWarNeedPower', 0),
  figure: configOf('GuildWarNeedFigure', 0),
};

interface Condition {
  text: string;
  isMet: boolean;
}

/** What a guild must have to take part, and how much of it the player's has now. */
export function warConditions(): Condition[] {
  const { guild, enrollFigure = 0 } = GuildModule.Ins.guildInfo ?? {};
  const condition = (caption: string, own: number, least: number, format: (value: number) => string = String) => ({
    text: `${caption}（${format(own)}/${format(least)}）`,
    isMet: own >= least,
  });
  return [
    condition('门派人数达到', GuildModule.Ins.memberList.length, needed.members()),
    condition('门派战力达到', guild?.power ?? 0, needed.power(), value => NumFormat.formatNum(value)),
    condition('门派活跃达到', enrollFigure, needed.figure()),
  ];
}

export const meetsConditions = (): boolean => warConditions().every(({ isMet }) => isMet);
