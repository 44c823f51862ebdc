/*
 * Checks battle data against each other. Effect paths from the timelines and from the buff table
 * are gathered in one list, and each must lead to a prefab; then the timeline that a skill names
 * must exist.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import '../../src/features';
import { readTimelines } from '../../src/battle/clips/readVo';
import { BattleResPath } from '../../src/battle/view/BattleResPath';
import { BuffTable } from '../../src/data/tables/BuffTable';
import { SkillTable } from '../../src/data/tables/SkillTable';
import { JsonAsset } from '../../src/engine/assets/JsonAsset';
import { prefabData } from '../../src/engine/assets/prefabSource';
import { ClipRegistry } from '../../src/ui/clips/ClipRegistry';
import { filled } from '../tables/filled';

test('each skill is shown by a timeline that plays, and nothing asks for an effect that isn’t there', () => {
  const timelines = readTimelines(
    new JsonAsset(JSON.parse(readFileSync('world/assets/files/res/timeline/data.json', 'utf8'))),
  );
  const effects: string[] = [];
  for (const { Node } of timelines.getValues()) {
    expect(ClipRegistry.instance.create(Node).duration()).toBeGreaterThanOrEqual(0);
    Node.collectResources(effects);
  }
  for (const { effect } of filled(BuffTable).store.getValues())
    if (effect) effects.push(BattleResPath.fullPath(effect));
  // Compares the paths themselves with an empty list, not their count, so a failure names what is
  // missing.
  expect(effects.filter(path => !prefabData(path))).toEqual([]);

  const named = new Set(
    filled(SkillTable)
      .store.getValues()
      .toArray()
      .map(({ timelineId }) => timelineId),
  );
  // A skill with an empty id asks for no timeline and is passed over.
  expect([...named].filter(id => id && !timelines.contains(`${id}`))).toEqual([]);
});
