import type { MaintenanceAnswer } from '../../boot/config/accountAnswers';
import { WebPage } from '../../boot/config/webNames';
import { HostType } from '../../net/web/HostType';
import { readAnswer } from '../../net/web/readAnswer';
import { WebApi } from '../../net/web/WebApi';
import { webParams } from '../../net/web/webParams';

/** What the operator has to say just now, perhaps about a server that is being worked on; or else `byDefault`. */
export function fetchNotice(byDefault: string, done: (text: string) => void): void {
  const params = webParams({ action: WebPage.maintenance, [WebPage.maintenance]: 0, lang: 'cn' });
  WebApi.get(HostType.Center, params, (_, text) => {
    const answer = readAnswer<MaintenanceAnswer>(text);
    done((answer?.status === 1 && answer.notice) || byDefault);
  });
}
