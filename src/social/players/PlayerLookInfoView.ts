/*
 * Shows a guild member's head data and lineup in a dialog. The window's data goes to showPlayer
 * for the texts and the face, and the filtered lineup goes to the list, where each cell looks its
 * hero up in the config table and draws it. The view sends no request of its own.
 */
import type {
  PlayerHeroItem2 as heroLayout,
  PlayerLookInfoView as layout,
} from "#assets/ui/LookupInfoView/players.ts";
import { register } from "#declarations/classes.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { HPGetArenaCardDataRet_ArenaCardInfo as HeroInLineup } from "#schema/Arena_proto.ts";
import type { GuildFightPlayerInfo } from "#schema/Guild_proto.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { showPlayer } from "./playerHead.ts";

/** A member of the player's guild, with the data from the list of a guild fight. */
export class PlayerLookInfoView extends windowOf<typeof layout, "face">(
  "LookupInfoView/PlayerLookInfoView",
  "DIALOG",
) {
  face = onChild(FacePanel);

  override onInit(): void {
    super.onInit();
    this.heroList.itemRenderer = PlayerHeroItem2;
  }

  protected override commitProperties(): void {
    const member: GuildFightPlayerInfo | undefined = this.data;
    // Without a lineup nothing is drawn, not even the name.
    if (!member?.cardInfo) return;
    const { playerId: id, playerLv: level, picfram: frame, combat: power, guildName: guild } = member;
    showPlayer(this, { ...member, id, level, frame, power, guild });
    // An id of 0 marks an empty place, so ids 0, 10510, 0 and 20509 give two cells.
    this.heroList.data = member.cardInfo.filter(({ cardId }) => cardId > 0);
  }
}

class PlayerHeroItem2 extends cellOf<typeof heroLayout, HeroInLineup | null, "hero">() {
  hero = onChild(CardItemRender2);

  protected override dataChanged(): void {
    // Null data becomes id 0.
    const { cardId: defId = 0, cardStar: star, cardLv: level } = this.data ?? {};
    const row = getConfigByDefId(defId);
    this.pages.rank = row ? "hero" : "empty";
    this.nameText.text = row?.name ?? "";
    // Without a row the hero cell keeps its earlier data, and only the page and the name change.
    if (row) this.hero.data = { id: "", defId, star, level };
  }
}

register("PlayerLookInfoView", PlayerLookInfoView);
