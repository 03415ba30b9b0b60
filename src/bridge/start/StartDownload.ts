import { system } from "#engine/device.ts";
import { resources } from "#engine/resources/resources.ts";
import { fonts } from "#engine/text/fonts.ts";
import { Fonts } from "#shell/resources/Fonts.ts";
import { insist } from "#shell/resources/insist.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import type { TableJson } from "#shell/start/JsonTable.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { hasSingleTables } from "#shell/start/manifests.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { log } from "#shell/util/log.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

const packages = ["common", "Home"];
const merged = "json_table_merge";
const single = "json_table";

const complaint = "资源加载失败，请检查网络后重试";
/** Builds with a font of their own have this resource. */
const font = "font_ttf";

/**
 * Downloads everything that has to be loaded before the first screen. If something fails, the player is asked to try
 * again.
 */
export class StartDownload {
  private readonly loaded = new Map<string, number>();
  /** The groups that the game needs, in the order of loading. */
  private readonly needed = [...packages, "LoadingUI", "config", hasSingleTables() ? single : merged];

  /** `tell` is called with the number of loaded files and their total number. */
  constructor(private readonly tell: (done: number, total: number) => void) {}

  /** Loads the packages, tables and data files. */
  async miniDown(): Promise<void> {
    await insist(() => Promise.all(this.needed.map((group, index) => this.load(group, index))), complaint);
  }

  private load(group: string, priority: number): Promise<void> {
    const onProgress = (done: number) => {
      this.loaded.set(group, done);
      this.tellSum();
    };
    return ResMgr.loadGroup(group, priority, { onProgress });
  }

  private tellSum(): void {
    const sum = (counts: Iterable<number>) => [...counts].reduce((total, count) => total + count, 0);
    this.tell(sum(this.loaded.values()), sum(this.needed.map((group) => ResMgr.getGroupKeys(group).length)));
  }

  /** Loads all files of the build, for players who prefer to wait only once. */
  async fullDown(): Promise<void> {
    const { keys } = resources;
    for (const [index, key] of keys.entries()) {
      await ResMgr.getResAsync(key);
      this.tell(index, keys.length);
    }
  }

  /** Starts using what was loaded. */
  async startLoad(): Promise<void> {
    await loadFont();
    for (const name of packages) addPackage(name);
    if (hasSingleTables()) {
      for (const key of ResMgr.getGroupKeys(single))
        JsonTableMgr.setJson(key.slice(0, key.lastIndexOf("_")), ResMgr.getRes<TableJson>(key)!);
      return;
    }
    for (const key of ResMgr.getGroupKeys(merged)) {
      const tables = ResMgr.getRes<Record<string, TableJson>>(key)!;
      for (const [name, table] of Object.entries(tables)) JsonTableMgr.setJson(name, table);
    }
  }
}

/** Loads the game's font. Without it, the game uses the device's font. On iOS it always does. */
async function loadFont(): Promise<void> {
  if (system() === "iOS" || !ResMgr.hasRes(font)) return;
  try {
    const family = await Fonts.loadFontAsync("黑体", `${MyConfig.resDir}/resource/font/font.ttf`);
    if (family) fonts.family = `"${family}", ${fonts.family}`;
  } catch (reason) {
    log("The game is written with the device's letters:", reason);
  }
}
