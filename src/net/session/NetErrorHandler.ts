import { toast } from '../../core/open/toast';
import { ErrorCodeTable } from './ErrorCodeTable';

/** Tells the player why the server refused, or at least that it did: a tap must not end in silence. */
export class NetErrorHandler {
  error(_module: number, _cmd: number, code: number): void {
    const { showFlag, errorText } = ErrorCodeTable.get(code) ?? { showFlag: 1 };
    if (showFlag > 0) toast.show(errorText || `操作失败，请稍后再试（${code}）`);
  }
}
