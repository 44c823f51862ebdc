export class PathFormat {
  /** Turns the first backslash. */
  static fixSlash(path: string): string {
    return path.replace('\\', '/');
  }

  /** Ends in a slash, unless it is empty. */
  static toDirectory(path: string): string {
    if (!path) return path;
    const fixed = PathFormat.fixSlash(path).replace('//', '/');
    return fixed.endsWith('/') ? fixed : `${fixed}/`;
  }

  static fileName(path: string): string {
    const fixed = PathFormat.fixSlash(path);
    return fixed.slice(fixed.lastIndexOf('/') + 1);
  }
}
