import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, type NodeProps, node } from '../../engine/prefab';
import { progressBar } from '../../ui/prefabs/bars';
import { button } from '../../ui/prefabs/buttons';
import { background } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { picture } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

const screen: NodeProps = { size: [720, 1280] };

const hero = (code: number, at: readonly [number, number], scale: number) =>
  node(
    `hero${code}`,
    { at, scale: [at[0] > 0 ? -scale : scale, scale] },
    comp(SpinePlayer, { source: ResPath.modelPath(`${code}/${code}`), defaultAction: 'daiji' }),
  );

const smallPrint = (name: string, string: string, y: number) =>
  outlined(name, string, { at: [0, y], size: [700, 22], fontSize: 16, opacity: 200 });

const ageButton = button('ageBtn', '适龄提示', { size: [140, 52], fontSize: 22, color: 'grey' });
// A tap on it is none on the screen.
ageButton.components.push(comp(InputBlocker));

const scenery = background('ui/bg/login_bg');
scenery.children.push(hero(1003, [-190, -270], 1.2), hero(1001, [190, -270], 1.2), hero(1002, [0, -310], 1.5));

export default node(
  'LoginSceneView',
  screen,
  fill(),
  comp(ScaleButton, { Scale: 1, pressSound: '', vibrateOn: false }),
  scenery,
  node(
    'progressGroup',
    { at: [0, -450], size: [640, 120] },
    fill({ bottom: 130 }),
    outlined('tipText', '正在加载...', { at: [0, 30], size: [640, 80], fontSize: 26 }),
    progressBar('bar', { at: [0, -40], size: [560, 28] }),
  ),
  node('gp_opt', screen, fill()),
  node('sp_logo', { at: [0, 360] }, picture('ui/common/logo')),
  node(
    'bottom',
    { at: [0, -600], size: [720, 80] },
    fill({ bottom: 0 }),
    smallPrint('badge1', '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。', 22),
    smallPrint('badge2', '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。', -2),
    smallPrint('badge3', '© Vashmere', -26),
  ),
  node(
    'top',
    { at: [0, 600], size: [720, 80] },
    fill({ top: 0 }),
    outlined('version', '', { at: [-340, 20], anchor: [0, 0.5], fontSize: 16 }),
  ),
  node('age', { at: [-275, 520], size: [140, 52] }, fill({ top: 60 }), ageButton),
);
