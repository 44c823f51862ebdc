import { vi } from 'vitest';
import { toast } from './toast';

/** The short texts that the player is told from now on. */
export function hearToasts(): string[] {
  const told: string[] = [];
  vi.spyOn(toast, 'show').mockImplementation(text => void told.push(text));
  return told;
}
