import type { Page } from 'playwright-core';
import { test } from 'vitest';
import { openGame } from './play';

/** While it is set, the connections stay open and nothing comes any more. */
let isSilent = false;

/** Of a mail: module 15, command 5. */
const isClaimed = (answer: Buffer) => answer[5] === 15 && answer.readUInt16BE(6) === 5;

const listenIn = (page: Page) =>
  page.routeWebSocket(/./, client => {
    const server = client.connectToServer();
    server.onMessage(frame => {
      isSilent ||= isClaimed(frame as Buffer);
      if (!isSilent) client.send(frame);
    });
  });

test('a connection dies silently in the middle of a claim: the player comes back and has the reward, once', async () => {
  const player = await openGame(listenIn);
  await player.entersAsNew();
  await player.sees('HangupView', '1680');
  await player.taps('HangupView', 'foldBtn');
  await player.taps('HangupView', '邮件');
  await player.taps('MailBoxView', '竞技场奖励');
  await player.taps('MailDetailView', '领 取');
  await player.sees('ReconnectPopup');
  isSilent = false;
  await player.seesNoMore('ReconnectPopup');
  await player.sees('MailDetailView', 'claimed');
  await player.taps('MailDetailView', 'closeBtn');
  await player.taps('MailBoxView', 'closeBtn');
  await player.sees('HangupView', '1730');
});
