import type { NewRankWarshipView as layout } from "#assets/ui/RankView/NewRankWarshipView.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RankType } from "#declarations/social.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { HPProfRankingListRet, RankItemInfo } from "#schema/ProfRank_proto.ts";
import type { HPWorshipInfo } from "#schema/Worship_proto.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { NewRankItem } from "./NewRankItem.ts";
import { Podium, type Seated } from "./Podium.ts";
import { RankServices } from "./RankServices.ts";
import { showRanking } from "./showRanking.ts";
import { isAllWorshipped, powerBoard, worshipsLeft } from "./worship.ts";

const type = RankType.RANK_TYPE_BATTLEPOWER;

/** The ranking of total power: its leaders are worshipped, three of them a day. */
export class NewRankWarshipView extends windowOf<typeof layout, "podium">(
  "RankView/NewRankWarshipView",
  "DIALOG",
) {
  podium = onChild(Podium);
  private ranked: readonly RankItemInfo[] = [];

  constructor() {
    super();
    // The ranking comes before the window is shown.
    EventMgr.addEventListener("NewRankWarshipViewInitData", this.setRanking, this);
  }

  private setRanking({ params }: Event<HPProfRankingListRet>): void {
    this.ranked = params.RankInfo;
    this.invalidateProperties();
  }

  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = NewRankItem;
    this.podium.on("worship", this.worship, this);
  }

  override onLoad(): void {
    this.on("REFRESHNEWRANKWORSHIPVIEW", this.askAnew);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.askAnew);
    net.WorShipInfo(powerBoard, this.setWorship, this);
  }

  private setWorship(info: HPWorshipInfo): void {
    MyData.WorshipData = info;
    if (isAllWorshipped(info.worshipIds)) {
      delete MyData.redInfoNew[redNewType.fightValueDianZan];
      RankServices.checkRankRed();
    }
    if (this.stage) this.invalidateProperties();
  }

  /** Whoever was worshipped has one more, and the player one less to give. */
  private askAnew(): void {
    RankServices.ask("NewRankWarshipView", type);
    net.WorShipInfo(powerBoard, this.setWorship, this);
  }

  private worship({ data: player }: EngineEvent<number>): void {
    net.WorShipGetAwrad(player, powerBoard, this.askAnew, this);
  }

  protected override commitProperties(): void {
    const info: HPWorshipInfo | null = MyData.WorshipData;
    const worshipped = info?.worshipIds ?? [];
    this.lastworshiptime.text = worshipsLeft(worshipped);
    this.podium.show(
      [1, 2, 3].map((rank) => this.seatOf(rank, info)),
      worshipped,
    );
    showRanking(this, type, this.ranked);
  }

  private seatOf(rank: number, info: HPWorshipInfo | null): Seated | undefined {
    const row = this.ranked.find(({ Rank }) => Rank === rank);
    const known = row && info?.info.findLast(({ playerId }) => playerId === row.PlayerId);
    if (!known) return undefined;
    const { playerId: player, beWorshipTimes: times, cardStarId } = known;
    const figure = JsonTableMgr.getByKey(ConfigType.cardStar, cardStarId)?.dragonBones;
    return { player, name: row.Name, figure, times };
  }
}
register("NewRankWarshipView", NewRankWarshipView);
