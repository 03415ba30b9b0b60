import { ConfigType } from "#declarations/ConfigType.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { log } from "#shell/util/log.ts";

const key = "NewTitle";

const typeOf = (title: number) => JsonTableMgr.getByKey(ConfigType.title, title)?.title_type;

/** The titles that the player has gained and not looked at yet. The device remembers them. */
export class NewTitles {
  ids: number[] = [];

  add(title: number): void {
    if (!this.ids.includes(title)) this.ids.push(title);
    this.save();
  }

  /** The player has seen the titles of a type. */
  removeType(type: number): void {
    this.ids = this.ids.filter((title) => typeOf(title) !== type);
    this.save();
  }

  load(): void {
    this.ids = read(GameLocalStorage.load(key));
  }

  private save(): void {
    GameLocalStorage.save(key, JSON.stringify(this.ids));
  }

  showRedDots(): void {
    const types = new Set(this.ids.map(typeOf));
    for (const { id } of JsonTableMgr.getList(ConfigType.titleType) ?? [])
      RedMgr.updateValue(`V_TITLE_${id}`, types.has(id));
  }
}

/** Anybody may have written into the device's storage. */
function read(text: string | null): number[] {
  try {
    const stored: unknown = JSON.parse(text || "[]");
    return Array.isArray(stored) ? stored.filter((id) => typeof id === "number") : [];
  } catch {
    log("The list of new titles cannot be read:", text);
    return [];
  }
}
