/*
 * Shows a skill's picture and level; the picture named in the data goes before the one from the
 * skill table.
 */
import type { SkillItemRenderData } from "#declarations/SkillItemRenderData.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Loader } from "#kit/Loader.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { log } from "#shell/util/log.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";

/** A skill with its level. */
export class SkillItemRender extends GListItemRender<SkillItemRenderData | null | undefined> {
  declare icon: Loader;
  declare title: TextField;

  protected override dataChanged(): void {
    const { data, icon, title } = this;
    // Without data, the last skill stays in the cell.
    if (!data) return;
    const picture = data.icon || SkillConfig.getSkillInfoConfigById(data.id)?.icon;
    // A skill without a picture is logged by its id but still shows its level.
    if (!picture) log(lang(20057, data.id));
    icon.url = picture ? R.getSkillIconURL(picture) : "";
    title.text = String(data.level);
  }
}
