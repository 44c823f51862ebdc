import type { MaintenanceAnswer } from '../../boot/config/accountAnswers';
import { WebPage } from '../../boot/config/webNames';
import { Dictionary } from '../../core/collections/Dictionary';
import { HostType } from '../../net/web/HostType';
import { readAnswer } from '../../net/web/readAnswer';
import { WebApi } from '../../net/web/WebApi';

/** What the operator has to say just now, perhaps about a server that is being worked on; or else `byDefault`. */
export function fetchNotice(byDefault: string, done: (text: string) => void): void {
  const params = new Dictionary<string, string | number>()
    .add('action', WebPage.maintenance)
    .add(WebPage.maintenance, '0')
    .add('lang', 'cn');
  WebApi.get(HostType.Center, params, (_, text) => {
    const answer = readAnswer<MaintenanceAnswer>(text);
    done((answer?.status === 1 && answer.notice) || byDefault);
  });
}
