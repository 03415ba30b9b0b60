import type { SummonIngView as layout } from "#assets/ui/SummonIngView/SummonIngView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { HeroNewItemRender2 } from "#home/cells/small/heroes.ts";
import { isInTutorial } from "#home/navigation/tutorial.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { GPlug_open } from "#home/widgets/GPlug_open.ts";
import type { Children } from "#kit/layout/layout.ts";
import type { ItemTap } from "#kit/List.ts";
import { addPlug } from "#kit/plugs.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { HPGetActivity404DrawRet } from "#schema/Activity_proto.ts";
import type { HPDrawRet } from "#schema/DrawOpr_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { findService } from "#shell/start/services.ts";
import { ListItemFading } from "#shell/ui/ListItemFading.ts";
import { R } from "#shell/ui/R.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { isListed, isOfCamp, isSingle, isUnlimited } from "../drawKinds.ts";
import { isDrawing, RecruitmentService } from "../RecruitmentService.ts";
import { againPrice } from "../drawPrices.ts";
import { CardTable } from "./CardTable.ts";
import { canDrawAgain, drawAgain } from "./drawAgain.ts";
import {
  cardOf,
  cardsOfReply,
  chosenCards,
  type Drawn,
  type DrawnCard,
  recordsOf,
  together,
} from "./drawnCards.ts";
import { SummonIngHero } from "./SummonIngHero.ts";
import { onDrawOn, onTake } from "./unlimitedDraw.ts";

const { HIGH_1, HIGH_10, UNLIMIT, CRAZYQUICK } = SUMMON_TYPE;

/** From so many stars on a hero has the whole screen for itself. */
const goodStar = 4;
const share = 810;

// Milliseconds
const untilFirstCard = 200;
const betweenCards = 500;
const untilLight = 200;
const untilHero = 500;
const untilEnd = 400;
/** So long after the end a tap beside the cards closes nothing: it was meant to skip. */
const calm = 1000;

export interface SummonIngView extends Omit<Children<typeof layout>, "mcGroup" | "groupHero"> {}

/**
 * What a draw has given. After the opening the cards turn over one by one, and each good hero enters alone; a tap shows
 * all at once. From here the player draws the same again.
 */
export class SummonIngView extends GameWindow {
  override destoryType = 1;
  mcGroup = onChild(DBGraphRender);
  groupHero = onChild(SummonIngHero);

  itemIDGruop: Drawn[] = [];
  summonType = SUMMON_TYPE.NORMAL_1;
  /** What came with the cards; some kinds show it at the end. */
  extraItemData: Drawn[] = [];
  cardData: DrawnCard[] = [];
  /** The card that was turned over last. */
  cardFlopIndex = 0;
  /** The cards are being turned: a tap skips the rest. */
  movieIsEnd = false;
  /** The opening is over, or a touch has cut it short. */
  isBreak = true;

  private table!: CardTable;
  private isPlaying = false;
  private drawsAlone = false;
  private hasDrawnAgain = false;
  /** Owns the timers of the steps, which end together. */
  private readonly steps = {};

  constructor() {
    const still = { fadein: undefined, fadeout: undefined };
    super(WindowType.SummonIngView, "SummonIngView", { ...WindowOptionType.FULL, ...still, zIndex: 98 });
  }

  override setWinData(drawn: readonly Drawn[] = [], kind = this.summonType, extras?: readonly Drawn[]): void {
    this.summonType = kind;
    this.itemIDGruop = recordsOf(drawn, kind);
    if (extras) this.extraItemData = [...extras];
    this.drawsAlone = this.hasDrawnAgain = false;
  }

  override onInit(): void {
    super.onInit();
    this.table = new CardTable(this.ui!);
    this.list.itemRenderer = HeroNewItemRender2;
    this.list.renderFadeIn = ListItemFading.MovieClipFadein;
    addPlug(this.btnShare, GPlug_open).open = share;
  }

  override onLoad(): void {
    RecruitmentService.instance.endViewIsOpen = true;
    this.choose("status", "opening");
    for (const control of [this.surebtn, this.closeBg]) this.addClickListener(control, () => this.close());
    for (const control of [this.againSummonbtn, this.btnAgain])
      this.addClickListener(control, this.againSummon);
    this.addClickListener(this.btnClose, this.onDone);
    this.addClickListener(this.btnismovie, this.onMovie);
    this.addClickListener(this.btnShare, () =>
      findService<{ share(): void }>("ShareActivityService")?.share(),
    );
    this.addClickListener(this.remainBtn, () => this.ifOver(onDrawOn));
    this.addClickListener(this.awardBtn, () => this.ifOver(() => onTake(this.cardData, () => this.close())));
    this.onDisplayEvent(this.list, "itemTap", this.itemClick);
    this.onDisplayEvent(this, "touchBegin", this.breakRewardMovie);
    this.onDisplayEvent(this, "touchTap", this.on_ClickUI);
    this.on(code.DATA_NOTIFY_S, this.setBtnShow);
    this.on(code.DRAW_C, this.onDrawn);
    this.on(code.ACTIVITY_404_DRAW, this.onChosenDrawn);
    this.on(GameEvent.LIMITRECRUIT_GETCARD, ({ params }) => this.showAgain(params));
  }

  override onShow(): void {
    this.showAgain(this.itemIDGruop);
  }

  private choose(controller: "typeC" | "status" | "btnTypeCtl", page: string): void {
    this.ui!.getController(controller)!.page = page;
  }

  private after(delay: number, step: () => void): void {
    TimerManager.ins().doTimer(delay, 1, step, this.steps);
  }

  private stopSteps(): void {
    TimerManager.ins().removeAll(this.steps);
  }

  // The show

  private showAgain(records: Drawn[]): void {
    this.itemIDGruop = records;
    this.setBtnShow();
    this.setCardLoaderUrl();
    this.openGainitemView();
  }

  private openGainitemView(): void {
    const { summonType: kind, itemIDGruop } = this;
    this.stopSteps();
    this.cardData = itemIDGruop.map((record) => cardOf(record, kind));
    this.setPlaying(true);
    const isQuick = !MyData.isMovie && !isUnlimited(kind);
    if (isQuick || kind === CRAZYQUICK || !this.cardData.length) return this.directlyShow();
    this.choose("status", "opening");
    this.table.clearLights();
    this.isBreak = this.movieIsEnd = false;
    this.mcGroup.load("ui_enlist");
    this.mcGroup.setAction("start", 1, () => this.nextReward());
  }

  private breakRewardMovie(): void {
    this.nextReward();
  }

  /** The opening has ended, by itself or by a touch. */
  private nextReward(): void {
    if (this.isBreak) return;
    this.isBreak = true;
    if (!isListed(this.summonType)) return this.flopCardEffect();
    EventMgr.dispatch(GameEvent.CARD_MOVIE_END);
    this.mcCompleteHandle();
    this.endShow();
  }

  private flopCardEffect(): void {
    this.choose("status", "cards");
    this.cardFlopIndex = 0;
    this.table.lay(this.cardData, isSingle(this.summonType));
    this.table.cover();
    this.after(untilFirstCard, () => {
      this.movieIsEnd = this.skipTip.visible = true;
      this.flopCard();
    });
  }

  /** Turns a card over. The next one follows by itself, unless a good hero enters. */
  private flopCard(): void {
    const single = isSingle(this.summonType);
    const place = single ? 9 : this.cardFlopIndex;
    const card = this.cardData[this.cardFlopIndex]!;
    const isGood = card.star >= goodStar;
    this.table.turn(place);
    if (single) this.after(untilEnd, () => this.endShow());
    if (isGood && (single || card.heroID)) this.after(untilLight, () => this.table.light(place));
    if (isGood && card.heroID) this.after(untilHero, () => this.showHero(card));
    else if (!single) this.after(betweenCards, () => this.changeCardByOrder());
  }

  private changeCardByOrder(): void {
    if (this.cardFlopIndex < Math.min(this.cardData.length, 10) - 1) {
      this.cardFlopIndex++;
      return this.flopCard();
    }
    this.movieIsEnd = false;
    EventMgr.dispatch(GameEvent.CARD_EFFECT_UP);
    this.after(untilEnd, () => this.endShow());
  }

  private showHero(card: DrawnCard): void {
    this.choose("status", "hero");
    this.groupHero.setData({ card, onClose: () => this.closeShowHeroAndFlop() });
    EventMgr.dispatch(GameEvent.CARD_MOVIE_END);
  }

  private closeShowHeroAndFlop(): void {
    if (!this.showsHero) return;
    this.choose("status", "cards");
    if (isSingle(this.summonType)) this.mcCompleteHandle();
    else this.changeCardByOrder();
  }

  private get showsHero(): boolean {
    return this.ui?.getController("status")?.page === "hero";
  }

  /** Everything lies there for the player to look at. */
  private mcCompleteHandle(): void {
    this.choose("status", "cards");
    EventMgr.dispatch(GameEvent.CARD_EFFECT_UP);
    if (isListed(this.summonType)) this.list.data = this.cardData;
    EventMgr.dispatch(GameEvent.guide_randomCardAniComplete);
  }

  private directlyShow(): void {
    this.stopSteps();
    this.isBreak = true;
    this.choose("status", "cards");
    this.cardFlopIndex = 9;
    if (isListed(this.summonType)) this.list.data = this.cardData;
    else {
      this.table.lay(this.cardData, isSingle(this.summonType));
      this.table.uncover();
    }
    this.endShow();
  }

  private endShow(): void {
    this.setPlaying(false);
    this.after(calm, () => (this.closeBg.touchable = true));
  }

  private setPlaying(isPlaying: boolean): void {
    this.isPlaying = isPlaying;
    if (!isPlaying) this.drawsAlone = false;
    this.btnAgain.touchable = this.table.touchable = !isPlaying;
    this.btnAgain.alpha = isPlaying ? 0.5 : 1;
    this.closeBg.touchable = this.movieIsEnd = this.skipTip.visible = false;
  }

  /** A tap anywhere shows all cards at once. */
  private on_ClickUI(): void {
    if (this.movieIsEnd && !this.showsHero && this.summonType !== UNLIMIT && !isInTutorial())
      this.directlyShow();
  }

  // Buttons

  private setBtnShow(): void {
    const { summonType: kind, btnAgain } = this;
    this.choose("typeC", isListed(kind) ? "list" : isSingle(kind) ? "single" : "cards");
    this.btnismovie.selected = !MyData.isMovie;
    this.choose("btnTypeCtl", kind === UNLIMIT ? "unlimited" : canDrawAgain(kind) ? "again" : "none");
    if (kind === UNLIMIT) {
      const { drawNum = 0 } = findService<{ drawNum: number }>("UnlimitDrawService") ?? {};
      this.remainCount.text = lang(784, drawNum);
    }
    const price = againPrice(kind);
    this.mustMark.visible = this.img_1.visible = !!price?.isDiscounted;
    if (!price) return;
    btnAgain.icon = R.getMoneyIcon(price.id) ?? "";
    btnAgain.title = price.count ? String(price.count) : "免费";
    btnAgain.titleColor = price.isEnough ? 0xffffff : 0xff5a4e;
    btnAgain.getController("drawType").page = isSingle(kind) ? "single" : "ten";
  }

  private setCardLoaderUrl(): void {
    const camp = isOfCamp(this.summonType) && RecruitmentService.instance.brakvaneCamp;
    this.table.back = `ui://SummonIngView/${camp ? `ui_1_wpzm_kabei_00${camp}` : "ui_1_zm_kabei"}`;
  }

  private onMovie(): void {
    MyData.isMovie = !MyData.isMovie;
    this.btnismovie.selected = !MyData.isMovie;
  }

  private onDone(): void {
    EventMgr.dispatch("REFRESH_DRAW");
    findService<{ openLaterGift(): void }>("LimitGiftService")?.openLaterGift();
    this.close();
  }

  private itemClick({ data }: EngineEvent<ItemTap>): void {
    const { heroID } = data.data as DrawnCard;
    if (heroID) openScreen(WindowType.HeroManagementHeroInfo, { id: null, defId: heroID, isHideEquip: 1 });
  }

  /** The buttons of the unlimited draw end a show that is still running, and do nothing else then. */
  private ifOver(action: () => void): void {
    if (this.isPlaying) return this.directlyShow();
    this.table.clearLights();
    action();
  }

  // The same again

  /** Another draw has to wait for this one. Lost and refused requests hold nobody up. */
  get isContinue(): boolean {
    return this.drawsAlone && (this.isPlaying || isDrawing());
  }

  againSummon(): void {
    if (this.isContinue) return TipsViewSystem.show(lang(3003));
    drawAgain(this.summonType, (ask, alone = false) => {
      this.table.clearLights();
      this.drawsAlone = alone;
      this.hasDrawnAgain = true;
      ask();
    });
  }

  /** Answers come this way also after a lost connection. */
  private onDrawn({ params }: ServerMessageEvent<HPDrawRet>): void {
    if (!this.hasDrawnAgain) return;
    const { cards, extras } = cardsOfReply(params.RewardInfo.ShowItems, this.summonType);
    this.extraItemData = together([...this.extraItemData, ...extras]);
    this.showAgain(recordsOf(cards, this.summonType));
  }

  private onChosenDrawn({ params }: ServerMessageEvent<HPGetActivity404DrawRet>): void {
    if (this.hasDrawnAgain) this.showAgain(chosenCards(params.inDrawIds));
  }

  // The end

  override onHide(): void {
    const service = RecruitmentService.instance;
    service.endViewIsOpen = false;
    this.stopSteps();
    this.isBreak = true;
    if (Number(MyData.getSetting(ClientSettingType.AUTO_COMPOSE_LOW_CARD))) service.isRecruit = true;
    if ([HIGH_1, HIGH_10].includes(this.summonType) || isOfCamp(this.summonType)) this.showExtras();
    EventMgr.dispatch("REFRESH_");
  }

  private showExtras(): void {
    const extras = this.extraItemData;
    if (!extras.length) return;
    if (!isInTutorial())
      openScreen(WindowType.GainitemView, ItemMgr.getItemDataListByDropReward(extras as never));
    this.extraItemData = [];
    this.itemIDGruop = [];
  }
}
register("SummonIngView", SummonIngView);
