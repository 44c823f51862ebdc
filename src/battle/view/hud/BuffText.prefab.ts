import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { outlined } from '../../../ui/prefabs/texts';
import { RisingText } from './RisingText';

export default node('BuffText', comp(RisingText, { word: ref('word', Label) }), outlined('word', '', { fontSize: 26 }));
