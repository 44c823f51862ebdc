import type { MaintenanceAnswer } from '../../boot/config/accountAnswers';
import { WebPage } from '../../boot/config/webNames';
import { readAnswer } from '../../boot/login/readAnswer';
import { Dictionary } from '../../core/collections/Dictionary';
import { HostType } from '../../net/web/HostType';
import { WebApi } from '../../net/web/WebApi';

/** What the operator has to say just now. */
export function fetchNotice(done: (text: string) => void): void {
  const params = new Dictionary<string, string | number>()
    .add('action', WebPage.maintenance)
    .add(WebPage.maintenance, '0')
    .add('lang', 'cn');
  WebApi.get(HostType.Center, params, (_, text) => {
    const answer = readAnswer<MaintenanceAnswer>(text);
    done((answer?.status === 1 && answer.notice) || '暂无公告');
  });
}
