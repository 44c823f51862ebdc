import { heroMultiSelect } from '../hero/choice/multiSelectPrefab';
import { windowFrame } from '../ui/prefabs/frames';

export default windowFrame('HeroChoiceGallery', '选择灵将', heroMultiSelect('panel'));
