import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { outline, text } from '../../../ui/prefabs/texts';
import { RisingText } from './RisingText';

const word = text('word', '', { fontSize: 27 });
word.components.push(outline('#1a0f0a', 3));

export default node('BuffText', comp(RisingText, { word: ref('word', Label) }), word);
