import { toast } from '../../core/open/toast';
import { ErrorCodeTable } from './ErrorCodeTable';

/** Tells the player why the server refused. */
export class NetErrorHandler {
  error(_module: number, _cmd: number, code: number): void {
    const row = ErrorCodeTable.get(code);
    if (row && row.showFlag > 0) toast.show(row.errorText ?? '');
  }
}
