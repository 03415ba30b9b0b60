/*
 * Shows a hero's card as missing, ready or lit, and handles taps on it. The picture and the tap
 * both rely on the getter entry, so they follow the same server record. Activating a hero changes
 * nothing in the cell itself: the reply only requests the lineups again, and the new look comes
 * with new data.
 */
import type { BeStrongHeroItem as layout } from "#assets/ui/BeStrong/BeStrongView.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { LightedInfo } from "#schema/StrongLineUp_proto.ts";
import { HeroState } from "./BeStrongData.ts";

interface LineupHero {
  /** The id in the table `card`. */
  defId: number;
  /** The server's data about the hero's lineup. */
  lit: LightedInfo | undefined;
}

/** A hero of a recommended lineup. A tap activates it, or shows its description. */
export class BeStrongHeroItem extends cellOf<typeof layout, LineupHero | null, "card">() {
  card = onChild(CardItemRender2);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  /**
   * The server's record of this hero within the lineup. It is undefined if the cell is empty, if
   * the server sent nothing about the lineup, or if the hero is not among its Cards; a hero
   * without a record is shown grey.
   */
  private get entry() {
    return this.data?.lit?.Cards.find(({ cardId }) => cardId === this.data!.defId);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { defId } = this.data;
    const { entry } = this;
    this.card.data = { id: defId, defId };
    this.card.ui.grayed = !entry;
    this.pages.type = !entry ? "none" : entry.state === HeroState.ready ? "ready" : "lit";
  }

  private onTap(): void {
    const { entry } = this;
    if (entry?.state === HeroState.ready)
      net.LineUpStrongLineUp(entry.id, entry.cardId, () => net.GetStrongLineUpInfo());
    else if (this.data) {
      // Missing and lit heroes both end up here. There is no id of an owned hero to pass on, only
      // the one from the table.
      const { defId } = this.data;
      openScreen(WindowType.HeroManagementHeroInfo, { id: null, index: defId, defId, isHideEquip: true });
    }
  }
}
