import type { Button } from "#kit/Button.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";

/** Makes the cells for the skills of a hero, or empty ones. */

interface Skill {
  icon: string;
  desc: string;
  /** Whether the cell can be tapped. */
  enabled: boolean;
  /** Whether the hero has learned it. */
  state: boolean;
}

type Item = Partial<Skill> | null | undefined;

export class HeroDetailSkillListRender extends GListItemRender<Item> {
  protected override dataChanged(): void {
    const { enabled = true, icon = "", desc = "" } = this.data ?? {};
    Object.assign(this.ui as Button, { enabled, icon, title: desc });
  }
}

export class HeroInfoSkillListRender extends GListItemRender<Item> {
  protected override dataChanged(): void {
    const { icon = "", desc = "", state } = this.data ?? {};
    Object.assign(this.ui as Button, { icon, title: desc });
    this.ui.getController("state")!.selectedIndex = state ? 0 : 2;
  }
}
