/*
 * Shows three free draws of ten and lets the player keep one result. The window gives its cells
 * the numbers 1 to 3, and each cell works out its own page from the shared record in MyData and
 * the player's progress in the stages. Taps send requests, and after a draw or a choice the record
 * is requested anew. Its arrival, like news about the stages, redraws the cells and the red dot,
 * so no cell keeps a state of its own.
 */
import { redNewType } from "#declarations/activities.ts";
import type { Activ300 as layout, Activ300Item as itemLayout } from "#assets/ui/ActivityGroup/crazyTen.ts";
import { register } from "#declarations/classes.ts";
import { stagesOfTens } from "#declarations/crazyTen.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { cardsOfRows } from "#recruitment/result/drawnCards.ts";
import { showCards } from "#recruitment/result/showDrawn.ts";
import { RecruitmentService } from "#recruitment/RecruitmentService.ts";
import type { HPActivity211DrawRet, HPGetActivity211Info } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { lightFlagged } from "#services/redDots/flags.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const { CRAZY, CRAZYQUICK } = SUMMON_TYPE;
const lastStage = stagesOfTens.at(-1)!;
/**
 * The comparison is strict: with `ingFbId` at 10, stage 10 is not passed yet, and with 11 it is.
 */
const isPassed = (stage: number) => MyData.mainFBInfo.ingFbId > stage;

const info = (): HPGetActivity211Info | null => MyData.Activity211info;
/** The results of a draw of ten, as rows of the table `draw`; empty before the draw. */
const drawnIn = (ten: number): number[] => info()?.[`inDraw${ten as 1 | 2 | 3}`] ?? [];

/** One of the draws, counted from 1. */
class Activ300Item extends cellOf<typeof itemLayout, number>() {
  protected override createChildren(): void {
    // The number is read at the tap and not here, because the cell gets its data after its
    // children are created.
    this.freeBtn.on("touchTap", () => net.GetActivity211Draw(this.data, showTen), this);
    this.drawbtn.on("touchTap", this.keep, this);
    for (const part of [this.herohead, this.countTxt])
      part.on("touchTap", () => show(drawnIn(this.data), CRAZYQUICK), this);
  }

  protected override dataChanged(): void {
    const ten = this.data;
    const drawn = drawnIn(ten);
    // 0 while nothing is chosen, otherwise the number of the draw that was kept. With 2, the cells
    // 1 and 3 turn grey.
    const kept = info()?.isGetAward ?? 0;
    // Draws count from 1, but the list of stages counts from 0.
    const stage = stagesOfTens[ten - 1]!;
    this.nameTxt.text = `第${ten}次十连`;
    this.herohead.url = drawn.length ? headOfBest(drawn) : "";
    this.unknown.visible = !drawn.length;
    // Until the player has decided, he can look at the results.
    this.herohead.touchable = drawn.length > 0 && !kept;
    this.countTxt.visible = drawn.length > 0 && !kept;
    this.ui.grayed = kept > 0 && kept !== ten;
    // The order of these cases matters. A choice closes all three cells, whatever else is true.
    // After that, each case relies on the ones before it: "claim" needs an unlocked stage, a
    // finished draw and the last stage passed.
    if (kept) this.show("closed", kept === ten ? "已领取" : "已结束");
    else if (!isPassed(stage)) this.show("locked", `通关第${stage}关\n可抽卡`);
    else if (!drawn.length) this.show("draw");
    else if (!isPassed(lastStage)) this.show("waiting", `通关第${lastStage}关\n可领取`);
    else this.show("claim");
  }

  private show(page: (typeof this.pages)["c1"], words = ""): void {
    this.pages.c1 = page;
    this.text.text = words;
  }

  private keep(): void {
    const ten = this.data;
    if (!hasHeroRoom(drawnIn(ten).length)) return;
    // Once the last stage is passed, a result can be claimed while other draws are still unused.
    // The choice gives those up, so the warning differs.
    const areAllDrawn = stagesOfTens.every((_, index) => drawnIn(index + 1).length);
    const warning = areAllDrawn ? "只能带走一次十连的英雄" : "领取后不能再抽剩下的免费十连";
    openScreen(WindowType.ConfirmView, {
      title: lang(842),
      content: `${warning}，确定选择这一次吗？`,
      onConfirm: () => net.GetActivity211GetAward(ten, askAnew),
    });
  }
}

const cardsOf = (ids: readonly number[]) => cardsOfRows("Draw", ids);

function headOfBest(ids: readonly number[]): string {
  const heroes = cardsOf(ids).map(({ ItemId }) => ItemId);
  // Compares the last four digits of the ids, highest first: 10305 comes before 20017, because 305
  // is more than 17. The list must not be empty, which `dataChanged` checks before the call.
  const [best] = heroes.toSorted((a, b) => (b % 10_000) - (a % 10_000));
  return R.getCardHeadURL(getConfigByDefId(best!)?.head ?? 0);
}

function show(ids: readonly number[], kind: SUMMON_TYPE): void {
  // The kind is not an argument of `showCards` but goes into the shared service, so it is set
  // before the cards appear.
  RecruitmentService.instance.careerType = kind;
  showCards(cardsOf(ids));
}

const askAnew = () => net.GetActivity211Info();

function showTen({ drawIds }: HPActivity211DrawRet): void {
  // The new record may arrive later, so the cards come from the ids in this answer and not from
  // `drawnIn`.
  askAnew();
  show(drawIds, CRAZY);
}

/** Whether the player can draw, or choose a result to keep. */
const hasSomething = ({ isGetAward }: HPGetActivity211Info): boolean =>
  !isGetAward &&
  (isPassed(lastStage) || stagesOfTens.some((stage, index) => isPassed(stage) && !drawnIn(index + 1).length));

/** Three free draws of ten, unlocked by stages. The player can keep the results of one of them. */
export class Activ300 extends windowOf<typeof layout, "item1" | "item2" | "item3">(
  "ActivityGroup/Activ300",
  "DIALOG",
) {
  item1 = onChild(Activ300Item);
  item2 = onChild(Activ300Item);
  item3 = onChild(Activ300Item);

  override onLoad(): void {
    this.on(code.ACTIVITY_211_INFO, this.update);
    this.on(GameEvent.barrierDataResult, this.update);
    // Shows a record that is already known without waiting for the answer to the request below.
    // Without one, the cells stay hidden until it arrives.
    this.update();
    askAnew();
  }

  private update(): void {
    const known = info();
    for (const [index, item] of [this.item1, this.item2, this.item3].entries()) {
      item.ui.visible = Boolean(known);
      if (known) item.data = index + 1;
    }
    if (known) lightFlagged(redNewType.activity211, "M_ACTIVE_211", hasSomething(known));
  }
}
register("Activ300", Activ300);
