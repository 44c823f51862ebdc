import './TalismanModule';
import './TalismanProxy';
