import { ResPath } from '../../core/res/ResPath';
import { Switch, type SwitchKey } from '../../data/SwitchKey';
import type { Label } from '../../engine/components/Label';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { SDKMgr } from '../SDKMgr';

// Servers say by their switches what a host's community offers, and with which words and pictures.

/** What is on by default is turned off by 0. */
export const isOn = (key: SwitchKey, byDefault = false): boolean =>
  Boolean(SDKMgr.Ins.getSwitch<unknown>(key, byDefault));

/** One that is only turned on has no text. */
export function textOf(key: SwitchKey): string {
  const value = SDKMgr.Ins.getSwitch<unknown>(key, '');
  return value === true ? '' : String(value);
}

/** "circle|first line|second line": all but the first part. */
export const linesOf = (key: SwitchKey): string => textOf(key).split('|').slice(1).join('\n');

/** The switch names a picture of the game's own. */
export function pictureOf(key: SwitchKey): string {
  const name = textOf(key);
  return name && ResPath.uiPath(`community/${name}`);
}

/** "address|circle|account|channel": the first picture has the place 1. */
export function sharedPictureOf(key: SwitchKey, place: number): string {
  const parts = textOf(key).split('|');
  return parts[place] ? `${parts[0]}/${parts[place]}` : '';
}

export function followTitle(what: string): string {
  const name = textOf(Switch.GameTitleName);
  return name && `关注《${name}》${what}`;
}

/** Without a text the prefab's own one stays. */
export function write(label: Label, text: string): void {
  if (text) label.string = text;
}

export function show(sprite: GameSprite, source: string): void {
  if (source) sprite.source = source;
}

/** In the host's browser. */
export function openAddress(key: SwitchKey): void {
  const address = textOf(key);
  if (address) SDKMgr.Ins.sdk.openURL(address);
}
