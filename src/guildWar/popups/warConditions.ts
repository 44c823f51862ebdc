/*
 * Compares the guild's members, power and activity with the needs of the war, giving a caption and
 * a verdict for each. Without guild info, power and activity count as 0.
 */
import { NumFormat } from '../../core/text/NumFormat';
import { GuildModule } from '../../guild/GuildModule';
import { warNeeds } from '../warNeeds';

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
    condition('门派人数达到', GuildModule.Ins.memberList.length, warNeeds.members()),
    condition('门派战力达到', guild?.power ?? 0, warNeeds.power(), value => NumFormat.formatNum(value)),
    condition('门派活跃达到', enrollFigure, warNeeds.figure()),
  ];
}

export const meetsConditions = (): boolean => warConditions().every(({ isMet }) => isMet);
