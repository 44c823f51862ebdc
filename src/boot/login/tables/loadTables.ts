import { tableByName } from '../../../core/tables/defineTable';
import { assetSettings, getBundle } from '../../../engine/assets/Bundle';
import { JsonAsset } from '../../../engine/assets/JsonAsset';
import { TextAsset } from '../../../engine/assets/TextAsset';
import { drivers } from '../../../engine/drivers';
import { reportError } from '../../../engine/report';
import { TABLE_BUNDLE, TablePart } from './TablePart';
import { readTableFile } from './tableFile';
import '../../../core/globals';

/** Platform parameters that name another file. */
const fileParams = { [TablePart.Login]: 'loginTabUUID', [TablePart.Config]: 'tabUUID' };

/** Milliseconds. */
const STEP = 125;

type Done = (error?: unknown) => void;

/** Fills the tables. The bundle must be loaded. */
export function loadTables(part: TablePart, done: Done): void {
  const end: Done = error => {
    try {
      done(error);
    } catch (failure) {
      // It is not the tables' fault: nothing is loaded again for it.
      reportError(failure, 'loadTables');
    }
  };
  attempt(() => loadPart(part, end), end);
}

function attempt(run: () => void, done: Done): void {
  try {
    run();
  } catch (error) {
    done(error);
  }
}

/** From wherever this kind of build has them. */
function loadPart(part: TablePart, done: Done): void {
  if ($wechat && !$QQ) readPackedTables(part, done);
  else if ($preview) loadSingleTables(part, done);
  else if ($QQ) readTables(part, $QQBinBase(`tab_${part}.bin`), done);
  else if ($isNative) $nativeBinBase(`assets/tab_${part}.bin`, file => readTables(part, file, done));
  else {
    const path = $pf(fileParams[part], `assets/${TABLE_BUNDLE}/${part}.bin`);
    // A file that can't be read is loaded again.
    $postUrlBinBase(`${assetSettings.remoteServer}/${path}`, file => readTableFile(file, run => run(), done));
  }
}

/** In an app the many tables would hold up the screen. */
function readTables(part: TablePart, file: Uint8Array, done: Done): void {
  const later = (run: () => void) => void drivers.clock.setTimeout(() => attempt(run, done), STEP);
  attempt(() => readTableFile(file, part === TablePart.Config ? later : run => run(), done), done);
}

/** How a mini game of WeChat has packed a file. */
interface PackedFile {
  uuid: string;
  ver: string;
}

function readPackedTables(part: TablePart, done: Done): void {
  const files = (globalThis.$resTab?.[TABLE_BUNDLE] ?? {}) as Record<string, PackedFile>;
  for (const [path, { uuid, ver }] of Object.entries(files)) {
    const [folder, name = ''] = path.split('/');
    if (folder === part) tableByName(name)?.parse($wxBin(`btab/${uuid.slice(0, 2)}/${uuid}.${ver}.svg`));
  }
  done();
}

/** While they are being worked on, each is a file of its own. */
function loadSingleTables(part: TablePart, done: Done): void {
  const bundle = getBundle(TABLE_BUNDLE)!;
  bundle.load(part, JsonAsset, (missing, list) => {
    if (!list) return done(missing);
    const names = list.json as string[];
    list.destroy();
    bundle.load(
      names.map(name => `${part}/${name}`),
      TextAsset,
      (error, texts) => {
        texts?.forEach((asset, i) => {
          tableByName(names[i]!)?.parse(asset.text);
          asset.destroy();
        });
        done(error);
      },
    );
  });
}
