import { expect, test, vi } from 'vitest';
import { RiskModule } from '../../adventure/RiskModule';
import { RiskModuleEventType } from '../../adventure/RiskModuleEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { openCheck } from '../../core/open/openRules';
import { ChatChannel } from '../../data/ChatChannel';
import { Prefab } from '../../engine/assets/Prefab';
import { comp, node } from '../../engine/prefab';
import { plainText } from '../../engine/text/markup';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { enterGame } from '../../testing';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { ChatModule } from './ChatModule';
import { ChatMessage } from './ChatMsg';
import { ChatStripPanel } from './ChatStripPanel';

test('the strip comes when its function opens, and shows the newest message', () => {
  enterGame();
  const check = vi.spyOn(FunctionOpenMgr.Ins, 'checkOpen').mockReturnValue({ ...openCheck(), allow: false });
  const strip = new ChatStripPanel();
  strip.init(
    new Prefab(node('strip', {}, node('bg', {}, comp(ScaleButton)), node('rich_txt', {}, comp(ImageRichText)))).build(),
  );
  const seen = () => [strip.root!.active, plainText(strip['text'].string)];
  strip.showRoot();
  RiskModule.Ins.emit(RiskModuleEventType.StageChanged);
  expect(seen()).toEqual([false, '快来和大家聊聊吧']);
  check.mockReturnValue(openCheck());
  RiskModule.Ins.emit(RiskModuleEventType.StageChanged);
  const message = { channel: ChatChannel.PublicChannel, content: '早', sender: { roleId: 7, name: '甲' } };
  ChatModule.Ins.addMessage(ProtoCodec.create(ChatMessage, message));
  expect(seen()).toEqual([true, '甲：早']);
});
