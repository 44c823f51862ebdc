import { PathFormat } from '../base/PathFormat';
import { assetFolders as folder } from '../settings';

/** Paths of the game's assets, as `ResMgr` takes them. */
export class ResPath {
  /** Before every view's prefab. */
  static readonly ViewPrefix: string = folder.game + folder.prefab;
  static readonly BgmPath: string = folder.bgm;
  static readonly extRoot: string = folder.activity;
  /** The bundle that most paths begin with. */
  private static root: string = folder.game;

  static init(root: string): void {
    if (root) ResPath.root = PathFormat.toDirectory(root);
  }

  static prefabPath(name: string): string {
    return ResPath.root + folder.prefab + name;
  }

  static uiPath(name: string): string {
    return ResPath.root + folder.ui + name;
  }

  /** Buttons, frames and badges that many screens share. */
  static commonPath(name: string): string {
    return ResPath.root + folder.common + name;
  }

  /** Icons that the data tables name, some of them already with their folder. */
  static iconPath(name = ''): string {
    return name.includes(folder.icon) ? name : folder.icon + name;
  }

  /** Skeletons of heroes and monsters: "1001/1001". */
  static modelPath(name: string): string {
    return folder.model + name;
  }

  static configPath(name: string): string {
    return ResPath.root + folder.config + name;
  }

  static dataPath(name: string): string {
    return ResPath.root + folder.data + name;
  }

  static fontPath(name: string): string {
    return ResPath.root + folder.font + name;
  }

  static skillPath(name: string): string {
    return ResPath.root + folder.skill + name;
  }

  static bgmPath(name: string): string {
    return ResPath.root + ResPath.BgmPath + name;
  }

  static soundPath(name: string): string {
    return ResPath.root + folder.sound + name;
  }

  /** Materials, and the textures that they use. */
  static shaderTexPath(name: string): string {
    return ResPath.root + folder.shader + name;
  }

  static lightTexPath(name: string): string {
    return ResPath.root + folder.flowingLight + name;
  }

  static effectPath(name: string): string {
    return `${ResPath.root}${folder.effect}${name}/${name}`;
  }

  static spinePath(name: string): string {
    return `${ResPath.root}${folder.spine}${name}/${name}`;
  }

  /** Everything that only battles show. */
  static battlePath(name: string): string {
    return ResPath.root + folder.battle + name;
  }

  static funcIconPath(name: string): string {
    return ResPath.extRoot + folder.functionIcon + name;
  }

  /** A picture of one activity. */
  static extPath(activityFolder: string, name: string): string {
    return `${ResPath.extRoot}${folder.activityArt}${activityFolder}/${name}`;
  }
}
