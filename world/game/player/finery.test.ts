import { expect, test } from 'vitest';
import { rareOffers } from '../../../src/activity/purchase/goods/sampleOffers';
import { EntityType } from '../../../src/data/EntityType';
import { SummonerSkinTable } from '../../../src/data/tables/SummonerSkinTable';
import { HeadFrameTable } from '../../../src/player/frame/HeadFrameTable';
import { TitleTable } from '../../../src/player/title/TitleTable';
import { filled } from '../../tables/filled';
import { tableText } from '../../tables/packTables';

test('titles, frames and skins without a price are to be won somewhere', () => {
  const given = [...['RiskStageTable', 'RankRewardTable'].map(tableText), JSON.stringify(rareOffers)].join();
  const usual = [...filled(SummonerSkinTable).store.getValues()].filter(
    ({ defaultSkin, shown }) => !defaultSkin && shown,
  );
  const wares = [
    [EntityType.Title, [...filled(TitleTable).store.getValues()]],
    [EntityType.HeadFrame, [...filled(HeadFrameTable).store.getValues()]],
    [EntityType.SummonerSkin, usual],
  ] as const;
  const nowhere = wares.flatMap(([kind, rows]) =>
    rows
      .filter(({ code, consume }) => !consume?.length && !given.includes(`[${kind},${code},1]`))
      .map(({ code }) => code),
  );
  expect(nowhere).toEqual([]);
});
