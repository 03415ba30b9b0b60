/*
 * Presents the enemies and rewards of a fight, with buttons for the challenge and for its records.
 * The opener passes everything in as one object, and the window gives control back through that
 * object's callbacks, so it knows nothing about the mode. The buttons are wired once, and the
 * controllers and lists are filled from the current object.
 */
import type { FightReadyRewardView as layout } from "#assets/ui/FightReady/FightReadyRewardView.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CardItemRender } from "#home/cells/CardItemRender.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { Common } from "#shell/util/Common.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { SlotMap } from "./records.ts";

interface Prospect {
  title: string;
  rewards: readonly ShowItem[];
  enemyMap: SlotMap;
  enemyPower?: number;
  canChallenge: boolean;
  onChallenge?(): void;
  /** Shows the records, for fights that have any. */
  onRecord?(): void;
  onClose?(): void;
}

/**
 * Places 0 and 1 form the front row and 2 to 5 the back row. Place 6 is in neither list and so is
 * not shown.
 */
const front = [0, 1] as const;
const back = [2, 3, 4, 5] as const;

/** Shows the enemies before the player chooses his lineup. */
export class FightReadyRewardView extends windowOf<typeof layout>(
  "FightReady/FightReadyRewardView",
  "DIALOG",
) {
  private get prospect(): Prospect {
    return this.data;
  }

  override onInit(): void {
    super.onInit();
    this.listFront.itemRenderer = this.listBack.itemRenderer = CardItemRender;
    this.listReward.itemRenderer = ShowItemRender;
    // The callback is looked up at the tap, so the button follows the data that the window has by
    // then.
    this.btnRecord.on("touchTap", () => this.prospect.onRecord?.(), this);
    this.btnChallenge.on("touchTap", this.challenge, this);
  }

  override onLoad(): void {
    const { canChallenge, enemyPower = 0, onRecord } = this.prospect;
    const turn = (name: string, isSecond: boolean) =>
      (this.ui.getController(name)!.selectedIndex = isSecond ? 1 : 0);
    // Page 1 is the variant without a challenge, hence the negation. The other two controllers use
    // page 1 when there is something to show.
    turn("cChallenge", !canChallenge);
    turn("cPower", enemyPower > 0);
    turn("cRecord", Boolean(onRecord));
    this.lblPower.setVar("value", Common.parseBattle(enemyPower));
  }

  protected override commitProperties(): void {
    const { enemyMap, rewards, title } = this.prospect;
    const cardsAt = (slots: readonly (keyof SlotMap)[]) =>
      slots.flatMap((slot) => {
        const card = enemyMap[slot]?.card;
        // Empty places are dropped, so the lists close up. The renderer gets `heroID` from
        // `defId`, unless the card brings its own.
        return card ? { heroID: card.defId, ...card } : [];
      });
    this.listFront.data = cardsAt(front);
    this.listBack.data = cardsAt(back);
    this.listReward.data = rewards;
    this.frame.title.text = title;
  }

  private challenge(): void {
    // The callback runs while this window is still open, and closing comes second.
    this.prospect.onChallenge?.();
    this.close();
  }

  override onClose(): void {
    super.onClose();
    this.prospect.onClose?.();
  }
}

register(WindowType.FightReadyRewardView, FightReadyRewardView);
