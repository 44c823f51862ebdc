import { assetSettings } from './engine/assets/Bundle';
import { startBrowser } from './engine/browser/startBrowser';
import '@fontsource/noto-sans-sc/500.css';
import '@fontsource/noto-sans-sc/700.css';

await startBrowser(document.querySelector<HTMLElement>('#game')!);
assetSettings.remoteServer = location.origin;
const { openSample } = await import('./preview/sample');
await openSample();
