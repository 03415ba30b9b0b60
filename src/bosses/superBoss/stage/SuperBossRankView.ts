/*
 * Loads the ranking of one stage and shows it as a fixed set of places, where places nobody holds
 * still appear. The window is opened with the id of the stage as its data. The list is emptied
 * first and filled when the answer arrives, provided the window still shows the same stage.
 */
import type { StageRank, SuperBossRankView as layout } from "#assets/ui/SuperBoss/honours.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CardItemRender } from "#home/cells/CardItemRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { lang } from "#shell/start/lang.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SuperBossData } from "../SuperBossData.ts";
import { SuperBossServices } from "../SuperBossServices.ts";

/** The titles of the places. */
const places = [1, 2, 3, 4];
/**
 * The text id before the first title. The rank is added to it, so rank 1 uses text 26106 and rank
 * 4 uses 26109.
 */
const titles = 26105;

/** A place in the ranking. It may be free. */
type Place = Partial<RankItemInfo> & Pick<RankItemInfo, "Rank">;

class SuperRankItem extends cellOf<typeof StageRank, Place | null, "head">() {
  head = onChild(FacePanel);

  protected override createChildren(): void {
    this.heroList.itemRenderer = CardItemRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // A free place has nothing but its rank, so level and head fall back to 0.
    const { Rank, PlayerId, Name, FightValue, Level = 0, head = 0, picframe, param } = this.data;
    // The lineup comes as JSON text. A missing or empty text would make the parser throw, so it is
    // read as an empty list.
    const heroes = SuperBossData.getRankHeroList(JSON.parse(param || "[]"));
    // Entries without a hero become null instead of being removed, so the others keep their
    // positions in the lineup.
    this.heroList.data = heroes.map((hero) => (hero.heroID ? hero : null));
    this.typeTxt.text = lang(titles + Rank);
    // The player id decides whether the place is taken. A free one gets a general text as its name
    // and a power of 0.
    this.nameTxt.text = PlayerId ? Name! : lang(4301);
    this.powerTxt.setVar("value", PlayerId ? overLength(Number(FightValue)) : 0);
    this.noImg.visible = !PlayerId;
    this.head.setHead(head, !!PlayerId, PlayerId, Name);
    this.head.setFaceKuang(picframe);
    this.head.setLevel(Level);
  }
}

/** The best players of a stage, with their lineups. */
export class SuperBossRankView extends windowOf<typeof layout>("SuperBoss/SuperBossRankView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = SuperRankItem;
  }

  override onLoad(): void {
    // Remembers which stage was asked for, because the window may have other data when the answer
    // comes.
    const stage = this.data;
    this.rankList.data = [];
    SuperBossServices.ins().getRank(stage, ({ RankInfo }) => {
      // The answer is dropped if the window has left the screen or now belongs to another stage.
      // Here this.stage is the display stage, not the stage of the boss.
      if (this.stage && this.data === stage) this.rankList.data = atPlaces(RankInfo);
    });
  }
}
register(WindowType.SuperBossRankView, SuperBossRankView);

/**
 * Fills the places by index: with two ranked players, places 3 and 4 get only their rank. Players
 * after the fourth are left out.
 */
const atPlaces = (ranking: readonly RankItemInfo[]): Place[] =>
  places.map((Rank, index) => ranking[index] ?? { Rank });
