/*
 * Shows the ranking by power with its first three players on a podium, and lets the player worship
 * from either the podium or the rows. The ranking and the state of worship come from two separate
 * requests, and each answer asks for a redraw. After a worship or at the start of a new day both
 * are requested again.
 */
import type { NewRankWarshipView as layout } from "#assets/ui/RankView/NewRankWarshipView.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RankType } from "#declarations/social.ts";
import { Podium } from "#home/worship/Podium.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { HPProfRankingListRet, RankItemInfo } from "#schema/ProfRank_proto.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { NewRankItem } from "./NewRankItem.ts";
import { powerWorship } from "./powerWorship.ts";
import { RankServices } from "./RankServices.ts";
import { showRanking } from "./showRanking.ts";

/**
 * The type is fixed, so this window listens for the data event and not for the type event.
 */
const type = RankType.RANK_TYPE_BATTLEPOWER;

/** The ranking by total power. The player can worship three of its leaders each day. */
export class NewRankWarshipView extends windowOf<typeof layout, "podium">(
  "RankView/NewRankWarshipView",
  "DIALOG",
) {
  podium = onChild(Podium);
  private ranked: readonly RankItemInfo[] = [];

  constructor() {
    super();
    // The data arrives before the window is shown.
    EventMgr.addEventListener("NewRankWarshipViewInitData", this.setRanking, this);
  }

  private setRanking({ params }: Event<HPProfRankingListRet>): void {
    this.ranked = params.RankInfo;
    this.invalidateProperties();
  }

  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = NewRankItem;
    // The podium reports who was tapped. The callback runs the same refresh that the rows start
    // through their event.
    this.podium.onWorship = (player) => powerWorship.give(player, () => this.askAnew());
  }

  override onLoad(): void {
    this.on("REFRESHNEWRANKWORSHIPVIEW", this.askAnew);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.askAnew);
    this.askWorship();
  }

  /** The counts of the worshipped player and of the player's remaining worships have changed. */
  private askAnew(): void {
    // The window is open already, so this passes new rows to it without opening a screen.
    RankServices.ask("NewRankWarshipView", type);
    this.askWorship();
  }

  private askWorship(): void {
    powerWorship.ask(() => {
      if (!powerWorship.left) {
        // `checkRankRed` reads this entry, so it must be gone before the call, or the dot would
        // stay lit.
        delete MyData.redInfoNew[redNewType.fightValueDianZan];
        RankServices.checkRankRed();
      }
      // The answer may come after the window has closed. The red dot is still updated then, but
      // nothing is drawn.
      if (this.stage) this.invalidateProperties();
    });
  }

  protected override commitProperties(): void {
    // Winners are found by rank and not by position. If rank 2 is missing, the result is first,
    // undefined, third, and the third player keeps his step.
    const winners = [1, 2, 3].map((place) => this.ranked.find(({ Rank }) => Rank === place));
    this.podium.show(
      winners.map((winner) => winner && { id: winner.PlayerId, name: winner.Name }),
      powerWorship,
    );
    showRanking(this, type, this.ranked);
  }
}
register("NewRankWarshipView", NewRankWarshipView);
