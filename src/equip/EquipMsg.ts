import { list } from '../net/message/message';
import { ask, serverModule } from '../net/message/serverModule';
import { Equip } from '../net/records/Equip';

/** Server module 24: the heroes' equipment. */
export const EquipMsg = serverModule(24, {
  equipList: ask(1, {}, { equipList: list(2, Equip) }),
});
