import { beforeEach, expect, test } from 'vitest';
import { now } from '../../../world/clock';
import { PlayerTitles, wearTitle } from '../../../world/game/player/titles';
import { BagModule } from '../../bag/BagModule';
import { EntityType } from '../../data/EntityType';
import { IconStyle } from '../../data/IconStyle';
import { RedDotKey } from '../../data/RedDotKey';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { enterGame, nextDay } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { SummonerModule } from '../summoner/SummonerModule';
import { SummonerModuleEventType as EventType } from '../summoner/SummonerModuleEventType';
import { TitleModule } from './TitleModule';
import { TitleProxy } from './TitleProxy';

const HERMIT = 170000002;
const MOON = 170000007;
const hasDot = () => RedDotMgr.Ins.hasDot(RedDotKey.TitleUnlock);
const worn = () => [SummonerModule.Ins.info!.title, TitleModule.Ins.getTitles().find(({ pos }) => pos)?.code ?? 0];

/** What `TitleModule` has announced, and who the player was then. */
let news: unknown[];
const listen = () => {
  for (const type of [EventType.TitleListChanged, EventType.TitleChanged, EventType.TitleRefresh]) {
    TitleModule.Ins.on(type, (_, args: unknown[]) => news.push([EventType[type], ...args, worn()[0]]), news);
  }
};
beforeEach(() => {
  news = [];
});

test('a title is bought, worn and taken off', () => {
  enterGame();
  listen();
  const before = BagModule.Ins.itemCount(30000190);
  TitleProxy.Ins.activateTitle({ id: HERMIT });
  const uuid = TitleModule.Ins.getTitleUuid(HERMIT)!;
  expect(before - BagModule.Ins.itemCount(30000190)).toBe(1);
  TitleProxy.Ins.activateTitle({ id: HERMIT }); // once is enough
  TitleProxy.Ins.wearTitle({ uuid });
  expect(worn()).toEqual([HERMIT, HERMIT]);
  TitleProxy.Ins.wearTitle({ uuid: '' });
  expect(worn()).toEqual([0, 0]);
  expect(news).toEqual([
    ['TitleChanged', HERMIT, 0],
    ['TitleListChanged', HERMIT],
    ['TitleListChanged', 0],
  ]);
});

test('the dot tells of a title that the player can pay, and not of one without a price', () => {
  enterGame();
  expect(hasDot()).toBe(true);
  BagModule.Ins.setAll([]);
  TitleProxy.Ins.activateTitle({ id: 170000001 }); // for money
  expect(hasDot()).toBe(false);
});

test('a title that was lent goes when its time is over, also from the player who wears it', () => {
  const player = enterGame();
  player.get(PlayerTitles).add(MOON, now() + 3600);
  wearTitle(player, MOON);
  TitleModule.Ins.onReset(false);
  SummonerModule.Ins.setInfo({ ...SummonerModule.Ins.info!, title: MOON });
  listen();
  expect(worn()).toEqual([MOON, MOON]);
  nextDay();
  expect([worn(), news]).toEqual([[0, 0], [['TitleRefresh', MOON]]]);
});

test('after a lost connection only those count that the server names', () => {
  const player = enterGame();
  TitleModule.Ins.addTitle({ uuid: 'lost', code: MOON, pos: 0, expireTime: 0 });
  player.get(PlayerTitles).add(HERMIT);
  TitleModule.Ins.onReset(false);
  expect(TitleModule.Ins.getTitles().map(({ code }) => code)).toEqual([HERMIT]);
  TitleModule.Ins.onLogout();
  expect(TitleModule.Ins.getTitles()).toEqual([]);
});

test('as a thing it has the picture of its plaque', () => {
  enterGame();
  const icon = (code: number) => EntityFactory.Ins.create({ kind: EntityType.Title, code, num: 1 })!;
  expect(icon(HERMIT).displayConfig(IconStyle.Normal)).toMatchObject({
    icon: 'shuzhi/honour/170000002',
    name: '称号',
    frame: 'shuzhi/quality/frame_3',
    num: 1,
  });
  expect(icon(9).icon).toBe('');
});
