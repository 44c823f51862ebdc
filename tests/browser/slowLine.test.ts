import { beforeAll, expect, test } from 'vitest';
import { openGame, type Player, world } from './play';

let player: Player;
beforeAll(async () => {
  world.line.delay = 0.5;
  player = await openGame();
  await player.entersAsNew();
});

// Answers come late, and the player taps twice: all that follows is done once.

test('a hero puts on a rune, and its equipment is strengthened', async () => {
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', '凌霄');
  await player.taps('HeroDetailView', '符文');
  await player.taps('HeroAttrPopup', 'slot1');
  await player.tapsTwice('RuneListPopup', '穿 戴');
  await player.sees('HeroAttrPopup', '赤炎符文');
  await player.taps('HeroAttrPopup', 'closeBtn');
  await player.taps('HeroDetailView', '装备');
  await player.tapsTwice('HeroDetailView', '一键强化');
  await player.taps('HeroDetailView', 'closeBtn');
  await player.taps('MainMenuView', '冒险');
});

test('the player buys something', async () => {
  await player.taps('HangupView', 'foldBtn');
  await player.taps('HangupView', '黑市');
  await player.taps('ShopView', '神秘商店');
  await player.sees('ShopView', '经验丹');
  await player.taps('ShopView', 'buyBtn');
  await player.tapsTwice('ShopBuyPopup', '兑换');
  await player.tapsAway('RewardPopup');
  await player.sees('ShopView', '1678');
  await player.taps('ShopView', 'closeBtn');
});

test('they claim what a mail brings, what two tasks are worth, and a box', async () => {
  await player.taps('HangupView', '邮件');
  await player.taps('MailBoxView', '竞技场奖励');
  await player.tapsTwice('MailDetailView', '领 取');
  await player.tapsAway('RewardPopup');
  await player.taps('MailBoxView', 'closeBtn');
  await player.sees('HangupView', '1728');
  await player.taps('HangupView', '任务');
  await player.tapsTwice('TaskPopup', '领取');
  await player.tapsTwice('TaskPopup', '领取');
  await player.sees('TaskPopup', '40/100');
  await player.tapsTwice('TaskPopup', 'box1');
  await player.tapsAway('RewardPopup');
  await player.tapsAway('TaskPopup');
});

test('they win the free challenge of the day', async () => {
  await player.taps('MainMenuView', '挑战');
  await player.taps('EntryListPanel', '斗法大会');
  await player.tapsTwice('DuelHallView', '免费挑战', '孤舟剑客');
  await player.tapsTwice('StageInfoPopup', '挑 战');
  await player.tapsAway('BattleResultView');
  await player.sees('DuelHallView', '我的排名：28');
});

/** What the player has, but for what the adventure brings all the time. */
const belongings = `(() => {
  const of = name => ClassUtil.getClassByName(name).Ins;
  const { times, rank } = of('DuelModule').info;
  return {
    ingots: of('RoleCounterStore').getCounter(1),
    items: of('BagModule').allEntities.filter(({ name }) => name !== '经验丹').map(({ name, hasNum }) => name + hasNum),
    heroes: of('HeroModule').heroes.map(({ code, level, fightCap }) => [code, level, fightCap]),
    tasks: of('TaskModule').tasksOf(2).map(({ code, claimed }) => [code, claimed]),
    mails: of('MailModule').getMails().map(({ uuid, status }) => [uuid, status]),
    challenges: [times, rank],
  };
})()`;

test('after a reload the player has what they had: so has the world', async () => {
  const before = await player.page.evaluate(belongings);
  expect(before).toMatchObject({ challenges: [1, 28] });
  world.line.delay = 0;
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.sees('HangupView');
  await expect.poll(() => player.page.evaluate(belongings), { timeout: 60_000 }).toEqual(before);
});
