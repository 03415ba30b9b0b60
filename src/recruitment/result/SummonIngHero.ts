import type { SummonIngHero as layout } from "#assets/ui/SummonIngView/hero.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { frames } from "#engine/frames.ts";
import type { Slot } from "#engine/skeleton/Slot.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { type CardRow, getConfigByDefId } from "#services/heroes/heroTables.ts";
import { ResourceLoader } from "#shell/resources/ResourceLoader.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { signal } from "#shell/sound/signal.ts";
import { R } from "#shell/ui/R.ts";
import { soundOfStar } from "./stars.ts";

interface ShownHero {
  card: { heroID?: number; id?: number; star: number; starMax?: number };
  /** Called when the panel is tapped. Without it, the hint about tapping is hidden. */
  onClose?(): void;
  /** If set, the stars are shown as one picture with a number. Used for heroes above their first star. */
  starType?: number | boolean;
  /** If set, the stars of `card` are shown instead of the hero's first ones. */
  targetID?: unknown;
}

/** The skeleton of the scene in which heroes appear. */
export const stage = "huodeyingxiong";

/** The scene of a good hero. The light, the name and the figure fill the screen until the player taps. */
export class SummonIngHero extends renderOf<typeof layout, "fg">() {
  fg = onChild(DBGraphRender);
  private model: CardUIModel | null = null;
  private skeleton = "";
  private readonly files = new ResourceLoader();

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
    this.listConfigStar.itemRenderer = GListItemRender;
    this.fg.on("loaded", this.placeModel, this);
  }

  setData(data: ShownHero): void {
    this.data = data;
    ignoreSecondTap(this.ui, data.card);
    this.hint.visible = Boolean(data.onClose);
    const { card } = data;
    const row = getConfigByDefId(card.heroID ?? card.id ?? 0);
    if (!row) return;
    signal(soundOfStar(row.initStar));
    this.showNames(row, card.star);
    this.showStars(row, data);
    this.skeleton = JsonTableMgr.getByKey(ConfigType.cardStar, row.starBaseDefId)?.dragonBones ?? "";
    this.fg.load(stage);
    this.fg.setAction("wait");
    this.placeModel();
    this.ui.getTransition("enter")?.play();
  }

  private showNames({ desc1, location, camp, name, initStar }: CardRow, star: number): void {
    this.bgName.url = R.getHeroNameColorBannerBG(star);
    this.lblTypeDesc2.text = lang(desc1);
    this.ui.getController("cType1").selectedIndex = location;
    this.imgCamp.url = R.getCardRaceBigIconURL(camp);
    this.labelName.text = name;
    this.labelName.color = R.getHeroNameColor(star);
    this.ui.getController("cStar").selectedIndex = Math.min(Math.max(initStar - 3, 0), 2);
  }

  private showStars({ initStar }: CardRow, { card, starType, targetID }: ShownHero): void {
    const isNumber = Boolean(starType) && (card.starMax ?? 0) > 5;
    this.pages.starType = isNumber ? "number" : "row";
    const star = targetID ? card.star : initStar;
    this.imgStar.url = isNumber ? R.getStarIconURL(star) : "";
    this.starTxt.text = isNumber && star > 10 ? String(star - 10) : "";
    const length = targetID ? (card.starMax ?? 0) : initStar;
    this.listConfigStar.data = Array.from({ length }, () => ({}));
  }

  /** Shows the figure when the scene and the figure's files are loaded. The usual dark shape must not appear here. */
  private placeModel(): void {
    this.model?.dispose();
    this.model = null;
    const place = this.fg.anim?.display?.slot("juese");
    if (!place || !this.skeleton) return;
    const enter = () => this.enter(place);
    this.files.loadList(filesOf(this.skeleton)).then(enter, enter);
  }

  private enter(place: Slot): void {
    this.model = new CardUIModel(false);
    this.model.setScale(1.5);
    this.model.load(this.skeleton);
    this.model.setAction("wait");
    place.content = this.model;
  }

  private onTap(): void {
    const { data } = this;
    frames.nextFrame(() => data?.onClose?.());
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.files.unload();
    this.model?.dispose();
    this.model = null;
  }
}
register("SummonIngHero", SummonIngHero);
declare module "#declarations/classes.ts" {
  interface Classes {
    SummonIngHero: typeof SummonIngHero;
  }
}
