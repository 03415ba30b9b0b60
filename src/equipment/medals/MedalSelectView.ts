/*
 * Lists medals, highest definition first, and handles a tap in one of two ways, depending on the
 * shape of the data the dialog was opened with. When choosing for a hero, a tap opens the detail
 * window; when picking from a list, it stores the medal's id and closes the dialog, which hands
 * the stored ids to the opener. A rune sync from the server fills the list again.
 */
import type { MedalSelectView as layout } from "#assets/ui/Medal/medals.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { goExploring, openScreen } from "#home/navigation/ways.ts";
import type { ItemTap } from "#kit/List.ts";
import { code } from "#schema/HP_proto.ts";
import type { RuneInfo } from "#schema/Rune_proto.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MedalItemRender2 } from "./medalCells.ts";
import { type MedalDetail, MedalMode } from "./MedalDetailView.ts";
import { MedalPart, NewMedalService } from "./NewMedalService.ts";

/** To choose a medal for a hero's place: lists all free medals except `excludes`. */
interface Wearing extends Pick<MedalDetail, "card" | "runePart"> {
  excludes?: readonly string[];
}

/** To choose medals from a given list. The choice is reported when the dialog closes. */
interface Picking {
  list: readonly string[];
  onClose(chosen: string[]): void;
}

/** Lets the player choose a medal. */
export class MedalSelectView extends windowOf<typeof layout>("Medal/MedalSelectView", "DIALOG") {
  private chosen: string[] = [];

  /**
   * The key "list" tells the two shapes apart, so a Wearing must not carry that key, not even with
   * the value undefined.
   */
  private get choice(): Wearing | Picking {
    return this.data;
  }

  override onLoad(): void {
    this.chosen = [];
    this.onDisplayEvent(this.list, "itemTap", this.onMedal);
    this.addClickListener(this.empty.btnGoto, goExploring);
    this.list.itemRenderer = MedalItemRender2;
    this.on(code.RUNE_SYNC_S, this.showMedals);
    this.showMedals();
  }

  private showMedals(): void {
    // The sort works in place, but on an array that flatMap or filter has just made, so the
    // service's map keeps its order.
    const medals = this.offered().sort(NewMedalService.instance.onMedalSort);
    this.list.data = medals;
    this.pages.type = medals.length ? "some" : "none";
  }

  private offered(): RuneInfo[] {
    const { choice } = this;
    const service = NewMedalService.instance;
    // An id that the service doesn't hold gives an empty array, which flatMap drops, so it gets no
    // cell.
    if ("list" in choice) return choice.list.flatMap((id) => service.getMedalsDataById(id) ?? []);
    return service.getMedalsByPart(MedalPart.free, choice.excludes);
  }

  private onMedal({ data }: EngineEvent<ItemTap>): void {
    const medal: RuneInfo = data.data;
    const { choice } = this;
    if ("list" in choice) {
      this.chosen = [medal.id];
      return this.close();
    }
    const { card, runePart } = choice;
    openScreen(WindowType.MedalDetailView, { runeData: medal, type: MedalMode.free, runePart, card });
  }

  override onClose(): void {
    super.onClose();
    // Without a tap the caller gets the empty array set in onLoad. The data must still be there
    // after super.onClose.
    if ("list" in this.choice) this.choice.onClose(this.chosen);
  }
}
register("MedalSelectView", MedalSelectView);
