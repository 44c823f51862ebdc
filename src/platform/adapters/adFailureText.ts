import type { HostMessage } from '../CmdType';

export function adFailureText({ code, error, msg }: HostMessage): string {
  return code === -1 ? '广告加载失败，请稍后再试' : `拉起广告失败:${[code, error, msg].join()}`;
}
