import { beforeAll, test } from 'vitest';
import { openGame, type Player, world } from './play';

let player: Player;
beforeAll(async () => {
  process.env['WORLD_STATE'] = 'veteran'; // leads a guild
  player = await openGame();
  await player.wantsNoOffers();
  await player.entersAsNew();
  await entersWar();
});

async function entersWar(): Promise<void> {
  await player.taps('HangupView', '门派');
  await player.taps('GuildMainView', 'warBtn');
  await player.sees('GuildWarMapView', '第1轮');
}

/** So many seconds into the battle of the first round. */
async function skipsTo(seconds: number): Promise<void> {
  const left = await player.page.evaluate(`(of => {
    const battle = of('GuildWarModule').getRound(1).sInfos.find(({ status }) => status === 5);
    return battle.startDt + ${seconds} - of('TimeMgr').serverTime();
  })(name => ClassUtil.getClassByName(name).Ins)`);
  await fetch(`${world.url}/world/clock?${left}s`);
}

test('the leader of a guild signs up, sends a member to another lane and has a rocket look at the other guild', async () => {
  await player.taps('GuildWarMapView', '报名');
  await player.sees('GuildWarMapView', '已报名');
  await player.taps('GuildWarMapView', 'lane_Top');
  const [count] = await player.texts('GuildWarRoutePopup', 'countLb');
  await player.taps('GuildWarRoutePopup', '派遣');
  await player.taps('GuildWarRoutePopup', '派往中路');
  await player.seesNoMore('GuildWarRoutePopup', count);
  await player.taps('GuildWarRoutePopup', 'closeBtn');
  await player.taps('GuildWarMapView', 'rocketBtn');
  await player.taps('GuildWarRocketPopup', 'target_Mid');
  await player.taps('CommonTipsDialog', '确定');
  await player.sees('GuildWarMapView', 'seen_Mid');
});

test('in the battle a lane and its tower fall, and the result comes once, also after a reload', async () => {
  await skipsTo(20);
  await player.sees('GuildWarMapView', 'duel_Top');
  await skipsTo(100);
  await player.seesNoMore('GuildWarMapView', 'duel_Top');
  await player.page.waitForFunction(`$.UIMgr.getView('GuildWarMapView').root.getComponentsInChildren('GameSprite')
    .some(({ source }) => /tower.*broken/.test(source))`);
  await skipsTo(150);
  await player.tapsAway('GuildWarResultPopup');
  await player.page.reload();
  await player.wantsNoOffers();
  await player.taps('LoginSceneView', '点击开始游戏');
  await entersWar();
  await player.taps('GuildWarMapView', '赛程'); // nothing covers it
  await player.taps('GuildWarSchedulePopup', 'closeBtn');
});
