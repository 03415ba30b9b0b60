import type { MedalRemakeSkillsView as layout } from "#assets/ui/Medal/medals.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MedalSkillItemRender } from "./medalCells.ts";

/** Skills above it do not come from remaking. */
const lastRemade = 100_000;

/** All skills that remaking can bring. */
export class MedalRemakeSkillsView extends windowOf<typeof layout>("Medal/MedalRemakeSkillsView", "DIALOG") {
  override onLoad(): void {
    // The first row stands for no skill.
    const [, ...skills] = JsonTableMgr.getList(ConfigType.runeSkill) ?? [];
    this.list.itemRenderer = MedalSkillItemRender;
    this.list.data = skills.map(({ id }) => id).filter((id) => id <= lastRemade);
  }
}
register("MedalRemakeSkillsView", MedalRemakeSkillsView);
