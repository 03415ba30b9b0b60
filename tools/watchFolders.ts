import { existsSync, readdirSync, statSync, watch } from "node:fs";
import { root } from "./paths.ts";

/**
 * Calls back with the changed files of some folders, a moment after the last change. Each subfolder is watched
 * separately: watching a whole tree would miss files that an editor replaces.
 */
export function watchFolders(folders: readonly string[], onChange: (files: string[]) => void): void {
  const changed = new Set<string>();
  const watched = new Set<string>();
  let timer: NodeJS.Timeout | undefined;

  const tell = () => {
    const files = [...changed];
    changed.clear();
    onChange(files);
  };
  const add = (folder: string) => {
    if (watched.has(folder) || !existsSync(root + folder)) return;
    watched.add(folder);
    const watcher = watch(root + folder, (_, name) => {
      if (!name) return;
      const path = `${folder}/${name}`;
      if (isFolder(path)) add(path);
      changed.add(path);
      clearTimeout(timer);
      timer = setTimeout(tell, 30);
    });
    watcher.on("error", () => watched.delete(folder));
    for (const entry of readdirSync(root + folder))
      if (isFolder(`${folder}/${entry}`)) add(`${folder}/${entry}`);
  };
  for (const folder of folders) add(folder);
}

const isFolder = (path: string) => statSync(root + path, { throwIfNoEntry: false })?.isDirectory() ?? false;
