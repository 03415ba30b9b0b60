import type { MedalRemakeSkillsView as layout } from "#assets/ui/Medal/medals.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MedalSkillItemRender } from "./medalCells.ts";

/** Skills with higher ids can't be got by remaking. */
const lastRemade = 100_000;

/** Lists all skills that a medal can get by remaking it. */
export class MedalRemakeSkillsView extends windowOf<typeof layout>("Medal/MedalRemakeSkillsView", "DIALOG") {
  override onLoad(): void {
    // The first row of the table means "no skill".
    const [, ...skills] = JsonTableMgr.getList(ConfigType.runeSkill) ?? [];
    this.list.itemRenderer = MedalSkillItemRender;
    this.list.data = skills.map(({ id }) => id).filter((id) => id <= lastRemade);
  }
}
register("MedalRemakeSkillsView", MedalRemakeSkillsView);
