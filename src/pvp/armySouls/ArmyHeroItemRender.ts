/*
 * Draws one seat of the hall: the soul, its title badge and the name of its holder. The player's
 * own seat is known from ownSouls, the others from the records in ArmyData, and a tap opens the
 * window for the soul's code.
 */
import type { SeatCell as layout } from "#assets/ui/ArmySoul/cells.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ArmyData } from "./ArmyData.ts";
import { SoulRender } from "./SoulRender.ts";
import { levelOf, ownSouls } from "./souls.ts";

const nameColors = { held: 0x00d2ff, free: 0xd9e6f6 };
const middle = [100, 135] as const;

/** The seat of a soul in the hall, with its holder. A tap opens the window for a challenge. */
export class ArmyHeroItemRender extends fromLayout<typeof layout, SoulRender, "badge">(SoulRender) {
  badge = onChild(UserTitleItem);

  protected override createChildren(): void {
    this.ui.on("touchTap", () => this.data && openScreen(WindowType.ArmySoulStateView, this.data.code), this);
  }

  protected override dataChanged(): void {
    const soul = this.data;
    // ArmyConfig.getSoulList puts null beside the highest soul. Such a seat is hidden, but stays a
    // cell so that the rows of three keep their places.
    this.ui.visible = Boolean(soul);
    if (!soul) return this.removeLight();
    this.draw(soul);
    // Gray means that the player has no level in this soul, whoever holds the seat.
    this.frame.grayed = this.icon.grayed = !levelOf(soul.code);
    this.badge.clear();
    this.badge.id = soul.title;
    this.shine(soul, middle, 3);
    const isOwn = ownSouls().soul === soul.code;
    const holder = isOwn ? MyData.user.nickname : ArmyData.getSoulData(soul.code)?.strNickname;
    // A seat without a holder shows the soul's name instead, in the color for free seats.
    this.nameTxt.text = holder ?? soul.name;
    this.nameTxt.color = holder === undefined ? nameColors.free : nameColors.held;
  }
}
register("ArmyHeroItemRender", ArmyHeroItemRender);
declare module "#declarations/classes.ts" {
  interface Classes {
    ArmyHeroItemRender: typeof ArmyHeroItemRender;
  }
}
