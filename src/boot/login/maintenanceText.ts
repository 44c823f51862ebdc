/*
 * Asks the centre host for its maintenance notice and hands the caller one text, either that
 * notice or a fixed one.
 */
import { Dictionary } from '../../core/collections/Dictionary';
import { HostType } from '../../net/web/HostType';
import { WebApi } from '../../net/web/WebApi';
import type { MaintenanceAnswer } from '../config/accountAnswers';
import { WebPage } from '../config/webNames';
import { readAnswer } from './readAnswer';

/** What the operator says about a server that is being worked on. */
export function fetchMaintenanceText(done: (text: string) => void): void {
  const params = new Dictionary<string, string | number>()
    .add('action', WebPage.maintenance)
    .add(WebPage.maintenance, '0')
    .add('lang', 'cn');
  WebApi.get(HostType.Center, params, (_, text) => {
    const answer = readAnswer<MaintenanceAnswer>(text);
    // Another status, an empty notice or no answer object all lead to the fixed text.
    done((answer?.status === 1 && answer.notice) || '服务器正在维护中，请稍后再试');
  });
}
