/*
 * Gives the frame of the comparing windows a title and dialog buttons.
 */
import { dialogButtons } from '../../ui/common/dialog/dialogFrame';
import { changePopup } from './changePrefabs';

export default changePopup('VoidBindPreviewPopup', '绑定预览', dialogButtons());
