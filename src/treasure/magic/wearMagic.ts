import { toast } from '../../core/open/toast';
import { MagicProxy } from './MagicProxy';

/** The hero's old one comes off. */
export function wearMagic(uuid: string, heroUuid: string): void {
  MagicProxy.Ins.wear({ uuid, heroUuid }, [() => toast.show('穿戴成功')]);
}
