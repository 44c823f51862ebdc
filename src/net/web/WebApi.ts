import { drivers } from '../../engine/drivers';
import { md5 } from '../session/md5';
import type { HostType } from './HostType';
import { HttpClient, spellSurrogates } from './HttpClient';
import { HttpMethodType } from './HttpMethodType';
import { type WebCallback, type WebParams, webPort } from './webPort';

/** Signed requests to the web services. One whose host is not configured is not sent. */
export class WebApi {
  /** `pack` scrambles the query into a single parameter. */
  static get(type: HostType, params: WebParams, callback?: WebCallback, pack = false): void {
    const host = webPort.hosts().getHost(type);
    if (host) HttpClient.Ins.get(host, callback, sign(params, HttpMethodType.Get), undefined, pack);
  }

  static get2(type: HostType, params: WebParams, callback?: WebCallback): void {
    WebApi.get(type, params, callback, true);
  }

  static post2(type: HostType, params: WebParams, callback?: WebCallback): void {
    const host = webPort.hosts().getHost(type);
    if (!host) return;
    const fields: Record<string, string | number> = {};
    sign(params, HttpMethodType.Post).foreach((key, value) => {
      fields[key] = value;
    });
    HttpClient.Ins.post(host, JSON.stringify(fields), callback, true);
  }

  /** Covers what reaches the service: a query has no emoji. */
  static calSign(params: WebParams, method: HttpMethodType): string {
    const pairs = params
      .getKeys()
      .toArray()
      .sort()
      .map(key => `${key}=${params.getByKey(key)}`);
    const text = pairs.join('&');
    return md5((method === HttpMethodType.Get ? spellSurrogates(text) : text) + webPort.agent().signSuffix);
  }
}

/** A copy with what the services want to know of every client. */
function sign(params: WebParams, method: HttpMethodType): WebParams {
  const { serVer, osCode, channel, subChannel } = webPort.agent();
  const signed = params
    .clone()
    .add('serVer', serVer)
    .add('os', osCode)
    .add('channel', channel)
    .add('subChannel', subChannel)
    .add('pid', webPort.hosts().PtId)
    .add('time', String(drivers.clock.now()));
  const page = signed.remove('action');
  if (page !== null) signed.add('page', page);
  signed.remove('os_code');
  return signed.add('sign', WebApi.calSign(signed, method));
}
