/*
 * Shows an offer of skills or items as cards and sends the player's pick to the server. The outer
 * render hands one id to each card, and the card looks up its own texts and picture. A tap first
 * stops the automatic choice and then sends the id that the card has kept.
 */
import type {
  BuffSelected as layout,
  buffSelectitem as cardLayout,
} from "#assets/ui/ExpeditionViewnew/skills.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** From this id on, a skill is a real skill; lower ids are items. */
const firstSkill = 100_000;

export const skillPicture = (skill: number) => `star_buff_${skill}_png`;

/** One of the skills or items offered after a won fight. */
export class buffSelectitem extends renderOf<typeof cardLayout>() {
  private skill = 0;

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  initbuff(skill: number): void {
    this.skill = skill;
    const row = JsonTableMgr.getByKey(ConfigType.planesSkill, skill);
    if (!row) return;
    // The kind depends on the row's skill_id, not on the id passed in: 100000 is shown as a skill,
    // 99999 as goods.
    const isSkill = row.skill_id >= firstSkill;
    this.pages.c2 = isSkill ? "skill" : "goods";
    this.buffname.text = row.name;
    this.desc.text = row.desc;
    this.icon.url = skillPicture(skill);
    if (isSkill) return;
    const { itemID, count } = readEntry(row.item);
    // Replaces the skill picture set above, because goods show the picture of the item they
    // contain, along with its count.
    this.icon.url = `${getItemConfig(itemID)?.img}_png`;
    this.numText.text = `x ${count}`;
  }

  private onTap(): void {
    // Must precede the request: the expedition map removes its timer on this event, which could
    // otherwise send a random choice as well.
    EventMgr.dispatch("STOPAUTOCHOSE");
    net.PlaneChoseSkill(this.skill);
  }
}

/** Offers three skills. The player takes one of them. */
export class BuffSelected extends renderOf<typeof layout, "buff1" | "buff2" | "buff3">() {
  buff1 = onChild(buffSelectitem);
  buff2 = onChild(buffSelectitem);
  buff3 = onChild(buffSelectitem);

  initbuff(skills: readonly number[]): void {
    for (const [index, card] of [this.buff1, this.buff2, this.buff3].entries()) {
      // Cards beyond the offer are hidden and not filled: with two skills, buff3 at index 2
      // disappears.
      card.ui.visible = index < skills.length;
      if (card.ui.visible) card.initbuff(skills[index]!);
    }
  }
}
