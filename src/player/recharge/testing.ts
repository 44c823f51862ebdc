import { vi } from 'vitest';
import { createOrder, payList, settleOrder } from '../../../world/centre/orders';
import type { Query } from '../../../world/centre/readQuery';
import { scrambled } from '../../../world/centre/scramble';
import { roleOf } from '../../../world/game/boot/accounts';
import { WebPage } from '../../boot/config/webNames';
import { HttpClient } from '../../net/web/HttpClient';
import { type WebCallback, type WebParams, webPort } from '../../net/web/webPort';
import { RechargeModule } from './RechargeModule';

type Page = (query: Query) => string | undefined;

const pages: Readonly<Record<string, Page>> = {
  [WebPage.payList]: query => scrambled(JSON.stringify(payList(query))),
  [WebPage.order]: query => JSON.stringify(createOrder(query)),
  [WebPage.testPay]: query => JSON.stringify(settleOrder(query)),
};

/**
 * After `enterGame()`: the player buys at the world's order centre, without a network. A test may put its own answers
 * into `pages`, nothing for one that is lost, and finds in `asked` what the centre was asked.
 */
export function payInWorld() {
  roleOf('payer'); // the first role, as that of `enterGame`
  const centre = { asked: [] as Query[], pages: {} as Record<string, Page> };
  const answer = (query: Query, done?: WebCallback) => {
    const page = query['page']!;
    centre.asked.push(query);
    const text = (centre.pages[page] ?? pages[page])?.(query);
    done?.(text === undefined ? new Error('lost') : undefined, text);
  };
  webPort.hosts = () => ({ getHost: () => 'http://centre', PtId: '1' });
  vi.spyOn(HttpClient.Ins, 'get').mockImplementation((_, done, params) => answer(fieldsOf(params), done));
  vi.spyOn(HttpClient.Ins, 'post').mockImplementation((_, body = '{}', done) => {
    const texts = Object.entries(JSON.parse(body)).map(([name, value]) => [name, String(value)]);
    answer(Object.fromEntries(texts), done);
  });
  RechargeModule.Ins.requestPayList();
  return centre;
}

function fieldsOf(params?: WebParams): Query {
  const fields: Record<string, string> = {};
  params?.foreach((name, value) => {
    fields[name] = String(value);
  });
  return fields;
}
