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
/** Builds that bring letters of their own have this resource. */
const font = "font_ttf";

/** Fetches what has to be there before the first screen. What fails is tried again when the player says so. */
export class StartDownload {
  private readonly loaded = new Map<string, number>();
  /** What the game cannot begin without, in the order of loading. */
  private readonly needed = [...packages, "LoadingUI", "config", hasSingleTables() ? single : merged];

  /** `tell` hears how many files have come, and of how many. */
  constructor(private readonly tell: (done: number, total: number) => void) {}

  /** The packages, tables and data files. */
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

  /** Everything that the build holds, one after the other, for players who want to wait once and never again. */
  async fullDown(): Promise<void> {
    const { keys } = resources;
    for (const [index, key] of keys.entries()) {
      await ResMgr.getResAsync(key);
      this.tell(index, keys.length);
    }
  }

  /** Makes use of what has come. */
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

/** Without it the game writes with the device's letters, as on iOS always. */
async function loadFont(): Promise<void> {
  if (system() === "iOS" || !ResMgr.hasRes(font)) return;
  try {
    const family = await Fonts.loadFontAsync("黑体", `${MyConfig.resDir}/resource/font/font.ttf`);
    if (family) fonts.family = `"${family}", ${fonts.family}`;
  } catch (reason) {
    log("The game is written with the device's letters:", reason);
  }
}
