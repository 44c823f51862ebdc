import { WebPage } from '../../boot/config/webNames';
import { toast } from '../../core/open/toast';
import type { ShareSource } from '../../data/GameConst';
import { HostType } from '../../net/web/HostType';
import { WebApi } from '../../net/web/WebApi';
import { webParams } from '../../net/web/webParams';
import { RoleModule } from '../../player/RoleModule';

interface ReportedText {
  sender: number | undefined;
  senderName: string;
  source: ShareSource;
  content: string;
}

/** Shows what another player has written to those who watch over the game. */
export function reportText({ sender, senderName, source, content }: ReportedText, onReported?: () => void): void {
  const { roleId, name } = RoleModule.Ins.info ?? {};
  const params = webParams({
    action: WebPage.report,
    from_id: sender,
    from_name: senderName,
    type: source,
    content,
    role_id: roleId,
    role_name: name,
  });
  WebApi.get(HostType.Report, params, error => {
    toast.show(error ? '举报失败' : '举报成功');
    if (!error) onReported?.();
  });
}
