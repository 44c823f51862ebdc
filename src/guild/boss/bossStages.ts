import { readJson } from '../../core/base/readJson';
import { UnitAttrTable } from '../../data/tables/UnitAttrTable';
import { HeroGrowthRule } from '../../hero/growth/HeroGrowthRule';
import { HeroTable } from '../../hero/HeroTable';
import { GuildModule } from '../GuildModule';
import { type GuildBossRow, GuildBossTable } from './bossTables';
import type { GuildBossRecord } from './GuildBossMsg';

const places = ['monster1', 'monster2', 'monster3', 'monster4', 'monster5', 'monster6'] as const;

/** The stages, in their order. */
export const bossStages = (): GuildBossRow[] => GuildBossTable.store.getValues().toArray();

/** The stage to fight, or the last one when all have fallen. Nothing without a guild. */
export function shownStage(): GuildBossRow | undefined {
  const { boss } = GuildModule.Ins;
  return boss.isLastBossDefeated() ? bossStages().at(-1) : boss.currentBossRow();
}

/** As it is now, also if something is known of it. */
export function requestShownStage(): void {
  const stage = shownStage();
  if (stage) GuildModule.Ins.boss.requestBossRecord(stage.id);
}

/** Who stands for a stage: the last of its monsters that looks like a hero. */
export function bossOf(stage: GuildBossRow | undefined): { code: number; name: string } | undefined {
  if (!stage) return undefined;
  const heroes = places.map(place => {
    const [unit = 0] = readJson<number[]>(stage[place], `${place} of the boss stage ${stage.id}`) ?? [];
    return HeroTable.get(UnitAttrTable.get(unit)?.heroCode ?? 0);
  });
  const code = heroes.findLast(hero => hero)?.code;
  return code ? { code, name: HeroGrowthRule.modelOf(code)?.name ?? '' } : undefined;
}

/** What all monsters of a stage have left together, and what they began with. */
export function lifeOf({ units = [] }: Partial<GuildBossRecord> = {}): { left: number; full: number } {
  const sum = (lives: (number | bigint)[]) => lives.reduce<number>((total, life) => total + Number(life), 0);
  return { left: sum(units.map(({ curLife }) => curLife)), full: sum(units.map(({ maxLife }) => maxLife)) };
}
