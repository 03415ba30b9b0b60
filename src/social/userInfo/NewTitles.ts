import { ConfigType } from "#declarations/ConfigType.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { loadUnseen, saveUnseen } from "#shell/util/unseen.ts";

const typeOf = (title: number) => JsonTableMgr.getByKey(ConfigType.title, title)?.title_type;

/** The new titles that the player has not looked at yet. */
export class NewTitles {
  ids: number[] = [];

  add(title: number): void {
    if (!this.ids.includes(title)) this.ids.push(title);
    this.save();
  }

  /** Called when the player has seen the titles of a type. */
  removeType(type: number): void {
    this.ids = this.ids.filter((title) => typeOf(title) !== type);
    this.save();
  }

  load(): void {
    this.ids = loadUnseen("NewTitle", MyData.user.json.titleInfo?.get_titles ?? []);
  }

  private save(): void {
    saveUnseen("NewTitle", this.ids);
  }

  showRedDots(): void {
    const types = new Set(this.ids.map(typeOf));
    for (const { id } of JsonTableMgr.getList(ConfigType.titleType) ?? [])
      RedMgr.updateValue(`V_TITLE_${id}`, types.has(id));
  }
}
