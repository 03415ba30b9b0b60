/*
 * Shows the results of a draw and lets the player repeat it in the same window. `setWinData` turns
 * the drawn things into records before the window is shown; `onShow` passes them to `showCards`,
 * which sets up buttons and card backs and starts the presentation with the inherited `play`. A
 * repeated draw goes out through `drawAgain`, and its answer arrives as a server message that
 * leads back to `showCards`. Additional items are gathered across repeats and presented when the
 * window is hidden.
 */
import { register } from "#declarations/classes.ts";
import { stagesOfTens } from "#declarations/crazyTen.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";

import { isInTutorial } from "#home/navigation/tutorial.ts";
import { openScreen, shareGame, shareModule } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { GPlug_open } from "#home/widgets/GPlug_open.ts";
import type { ItemTap } from "#kit/List.ts";
import { addPlug } from "#kit/plugs.ts";
import type { HPGetActivity404DrawRet } from "#schema/Activity_proto.ts";
import type { HPDrawRet } from "#schema/DrawOpr_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { ListItemFading } from "#shell/ui/ListItemFading.ts";
import { R } from "#shell/ui/R.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { isListed, isOfCamp, isOrdered, isSingle } from "../drawKinds.ts";
import { againPrice } from "../drawPrices.ts";
import { isDrawing, RecruitmentService } from "../RecruitmentService.ts";
import { CardShow } from "./CardShow.ts";
import { canDrawAgain, drawAgain } from "./drawAgain.ts";
import { HeroNewItemRender2 } from "./HeroNewItemRender2.ts";
import {
  cardOf,
  cardsOfReply,
  chosenCards,
  type Drawn,
  type DrawnCard,
  recordOf,
  recordsOf,
  together,
} from "./drawnCards.ts";
import { onDrawOn, onTake } from "./unlimitedDraw.ts";

const { HIGH_1, HIGH_10, INTEGRAL, UNLIMIT } = SUMMON_TYPE;

/** The window with the results of a draw. The player can repeat the draw here. */
export class SummonIngView extends CardShow {
  override destoryType = 1;
  /** One entry for each card. */
  itemIDGruop: Drawn[] = [];
  /** The items that the player gets in addition to the cards. Some kinds of draws show them at the end. */
  extraItemData: Drawn[] = [];

  /**
   * Set just before a repeat is sent and reset by `setWinData`. Until then, answers to draws are
   * ignored here, because the first results come through `setWinData`.
   */
  private hasDrawnAgain = false;

  constructor() {
    // Spread after the options of FULL, so these undefined values replace any fading or sound set
    // there.
    const still = { fadein: undefined, fadeout: undefined, sound: undefined };
    super(WindowType.SummonIngView, "SummonIngView", { ...WindowOptionType.FULL, ...still, zIndex: 98 });
  }

  /** `drawn` may also contain ids of heroes that the player got without a draw. The kind is then 0. */
  override setWinData(
    drawn: readonly (Drawn | number)[] = [],
    kind = this.summonType,
    extras?: readonly Drawn[],
  ): void {
    // A single entry of kind 0 is treated as INTEGRAL from here on, which decides the page and the
    // buttons. `recordsOf` still receives the kind as it was passed.
    this.summonType = !kind && drawn.length === 1 ? INTEGRAL : kind;
    this.itemIDGruop = recordsOf(drawn.map(recordOf), kind);
    // Leaving out `extras` keeps the items gathered so far; an empty list clears them.
    if (extras) this.extraItemData = [...extras];
    this.hasDrawnAgain = false;
  }

  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = HeroNewItemRender2;
    this.list.renderFadeIn = ListItemFading.MovieClipFadein;
    addPlug(this.btnShare, GPlug_open).open = shareModule;
  }

  override onLoad(): void {
    super.onLoad();
    RecruitmentService.instance.endViewIsOpen = true;
    for (const control of [this.surebtn, this.closeBg]) this.addClickListener(control, () => this.close());
    for (const control of [this.againSummonbtn, this.btnAgain])
      this.addClickListener(control, this.againSummon);
    this.addClickListener(this.btnClose, this.onDone);
    this.addClickListener(this.btnismovie, this.onMovie);
    this.addClickListener(this.btnShare, shareGame);
    this.addClickListener(this.remainBtn, () => this.whenOverOrSkip(onDrawOn));
    this.addClickListener(this.awardBtn, () =>
      this.whenOverOrSkip(() => onTake(this.cardData, () => this.close())),
    );
    this.onDisplayEvent(this.list, "itemTap", this.itemClick);
    // Price, payment and remaining draws are read again on each notification, so the buttons
    // follow changes in the player's data.
    this.on(code.DATA_NOTIFY_S, this.setBtnShow);
    this.on(code.DRAW_C, this.onDrawn);
    this.on(code.ACTIVITY_404_DRAW, this.onChosenDrawn);
    // These records skip `recordsOf`, so they must already contain one entry for each card, in the
    // order of display.
    this.on(GameEvent.LIMITRECRUIT_GETCARD, ({ params }) => this.showCards(params));
  }

  override onShow(): void {
    this.showCards(this.itemIDGruop);
  }

  /**
   * First and repeated results both pass through here. The kind must be set before, since the
   * buttons, the card backs and `cardOf` all depend on it.
   */
  private showCards(records: Drawn[]): void {
    this.itemIDGruop = records;
    this.setBtnShow();
    this.setCardLoaderUrl();
    this.play(records.map((record) => cardOf(record, this.summonType)));
  }

  // Buttons

  private setBtnShow(): void {
    const { summonType: kind, btnAgain } = this;
    // The list takes precedence: a kind that is both listed and single is shown as a list.
    this.pages.typeC = isListed(kind) ? "list" : isSingle(kind) ? "single" : "cards";
    // The button is selected when the movie is turned off, hence the negation here and in
    // `onMovie`.
    this.btnismovie.selected = !MyData.isMovie;
    this.pages.btnTypeCtl = kind === UNLIMIT ? "unlimited" : canDrawAgain(kind) ? "again" : "none";
    if (kind === UNLIMIT) {
      this.remainCount.text = lang(784, serviceNamed("UnlimitDrawService").drawNum ?? 0);
    }
    this.notYours.visible = isOrdered(kind);
    this.notYours.text = `通关第${stagesOfTens.at(-1)}关后选一次十连领取，英雄才归你`;
    const price = againPrice(kind);
    // Kinds without a price hide the mark and its text as well, so this has to run before the
    // return below.
    this.mustMark.visible = this.img_1.visible = !!price?.isDiscounted;
    this.img_1.text = price?.isHalf ? "半价" : "九折";
    if (!price) return;
    btnAgain.icon = R.getMoneyIcon(price.id) ?? "";
    // A count of 0 means a free draw and is shown as a word instead of "0".
    btnAgain.title = price.count ? String(price.count) : "免费";
    btnAgain.titleColor = price.isEnough ? 0xffffff : 0xff5a4e;
    btnAgain.getController("drawType").page = isSingle(kind) ? "single" : "ten";
  }

  private setCardLoaderUrl(): void {
    // Camp 3 gives the back `ui_1_wpzm_kabei_003`. Other kinds of draws, or a camp that isn't set,
    // fall back to the common back.
    const camp = isOfCamp(this.summonType) && RecruitmentService.instance.brakvaneCamp;
    this.table.back = `ui://SummonIngView/${camp ? `ui_1_wpzm_kabei_00${camp}` : "ui_1_zm_kabei"}`;
  }

  private onMovie(): void {
    MyData.isMovie = !MyData.isMovie;
    this.btnismovie.selected = !MyData.isMovie;
  }

  private onDone(): void {
    EventMgr.dispatch("REFRESH_DRAW");
    this.close();
  }

  private itemClick({ data }: EngineEvent<ItemTap>): void {
    // Entries of items have no `heroID`, so tapping them opens nothing.
    const { heroID } = data.data as DrawnCard;
    if (heroID) openScreen(WindowType.HeroManagementHeroInfo, { id: null, defId: heroID, isHideEquip: 1 });
  }

  /** Runs the action of a button in the unlimited draw. If the cards are still being presented, only skips that. */
  private whenOverOrSkip(action: () => void): void {
    // The first tap during the presentation only reveals the cards; the player has to tap again to
    // run the action.
    if (this.isPlaying) return this.directlyShow();
    this.table.clearLights();
    action();
  }

  // Repeating the draw

  /** Whether another draw has to wait. Lost and refused requests don't block it. */
  get isContinue(): boolean {
    return this.isPlaying || isDrawing();
  }

  private againSummon(): void {
    if (this.isContinue) return TipsViewSystem.show(lang(3003));
    // The callback runs only once `drawAgain` has found that the draw can go ahead. A refused
    // repeat therefore keeps the lights and leaves `hasDrawnAgain` unchanged.
    drawAgain(this.summonType, (ask) => {
      this.table.clearLights();
      this.hasDrawnAgain = true;
      ask();
    });
  }

  private onDrawn({ params }: ServerMessageEvent<HPDrawRet>): void {
    if (!this.hasDrawnAgain) return;
    const { cards, extras } = cardsOfReply(params.RewardInfo.ShowItems, this.summonType);
    // Sums up over all repeats: 3 of an item from one draw and 2 from the next become a single
    // entry of 5.
    this.extraItemData = together([...this.extraItemData, ...extras]);
    this.showCards(recordsOf(cards, this.summonType));
  }

  private onChosenDrawn({ params }: ServerMessageEvent<HPGetActivity404DrawRet>): void {
    // The answer contains row ids instead of items. Their contents are looked up and shown in the
    // order of the ids, without shuffling.
    if (this.hasDrawnAgain) this.showCards(chosenCards(params.inDrawIds));
  }

  // The end

  override onHide(): void {
    const service = RecruitmentService.instance;
    service.endViewIsOpen = false;
    this.stopSteps();
    serviceNamed("LimitGiftService").openLaterGift();
    if (Number(MyData.getSetting(ClientSettingType.AUTO_COMPOSE_LOW_CARD))) service.isRecruit = true;
    // For these kinds `cardsOfReply` separates additional items from the cards, so they haven't
    // been seen yet.
    if ([HIGH_1, HIGH_10].includes(this.summonType) || isOfCamp(this.summonType)) this.showExtras();
    EventMgr.dispatch("REFRESH_");
  }

  private showExtras(): void {
    const extras = this.extraItemData;
    if (!extras.length) return;
    // Emptied before the window opens, so hiding this view again doesn't present the same items
    // twice. During the tutorial they are dropped without a window.
    this.extraItemData = [];
    this.itemIDGruop = [];
    if (!isInTutorial()) openScreen(WindowType.GainitemView, ItemMgr.getItemDataListByDropReward(extras));
  }
}
register("SummonIngView", SummonIngView);
