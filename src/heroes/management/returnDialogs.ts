/*
 * Asks the player to confirm a dismissal or a rebirth and previews the returned items. Each dialog
 * turns hero ids into server data, passes that to the return rules and puts the result in its item
 * list. Nothing is sent until a confirm button is tapped, and the dialog then closes. The manual
 * dismissal gets its ids from the caller, while the automatic one picks them itself when it loads.
 */
import type {
  HeroManagementAutoFiredTips as autoLayout,
  HeroManagementFiredTips as firedLayout,
  HeroManagementRebirthTips as rebirthLayout,
} from "#assets/ui/HeroManagement/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { dismissalReturns, rebirthReturns } from "../rules/returns.ts";
import { isSpare } from "../rules/spareHeroes.ts";
import { HeroManagementService } from "./HeroManagementService.ts";
import { isRebirthFree } from "./rebirths.ts";

/** These dialogs show what the player gets back for heroes that are dismissed or reborn. */

const serverDataOf = (id: string) => NewCardService.instance.getCardServerDataById(id) ?? [];

export class HeroManagementFiredTips extends windowOf<typeof firedLayout>(
  "HeroManagement/HeroManagementFiredTips",
  "DIALOG",
) {
  override onLoad(): void {
    const ids = this.data as readonly string[];
    this.addClickListener(this.btnCancel, () => this.close());
    this.addClickListener(this.btnConfirm, () => {
      net.cardDecompose(ids);
      this.close();
    });
    this.listItem.itemRenderer = ShowItemRender;
    // An id without server data adds an empty list, which `flatMap` drops, so it simply adds
    // nothing to the preview.
    this.listItem.data = dismissalReturns(ids.flatMap(serverDataOf));
  }
}
register("HeroManagementFiredTips", HeroManagementFiredTips);

/**
 * Heroes below this star can all be chosen, and heroes at exactly this star only when their camp
 * exceeds the limit. Higher stars are never chosen.
 */
const keptStar = 3;
/** How many heroes of three stars are kept in each camp. */
const kept = 10;

/**
 * Returns the ids of the spare heroes below three stars. If a camp has too many of three stars, its lowest ones are
 * included.
 */
export function heroesToDismiss(heroes: readonly NewCardData[]): string[] {
  const low = heroes.filter((hero) => hero.star < keptStar && isSpare(hero));
  const average = heroes.filter(({ star }) => star === keptStar);
  // Groups by the camps that occur, so a camp without three-star heroes needs no entry.
  const camps = [...new Set(average.map(({ camp }) => camp))].map((camp) =>
    average.filter((hero) => hero.camp === camp),
  );
  // With 12 three-star heroes in a camp, the first 2 after sorting are taken: those not in a fight
  // come first, then the lower levels. The spare check runs after the cut, so a hero that isn't
  // spare uses up its place and no better hero is taken instead. At 10 or fewer the cut is empty;
  // without `Math.max`, a negative end would still take heroes from a camp below the limit.
  const tooMany = camps.flatMap((camp) =>
    camp
      .toSorted((a, b) => Number(!!a.isFight) - Number(!!b.isFight) || a.level - b.level)
      .slice(0, Math.max(0, camp.length - kept))
      .filter((hero) => isSpare(hero)),
  );
  return [...low, ...tooMany].map(({ id }) => id);
}

export class HeroManagementAutoFiredTips extends windowOf<typeof autoLayout>(
  "HeroManagement/HeroManagementAutoFiredTips",
  "DIALOG",
) {
  /**
   * Chosen once on loading and sent unchanged on confirmation, so the list isn't worked out again
   * in between.
   */
  private cardArr: string[] = [];

  override onLoad(): void {
    this.addClickListener(this.btnCancel, () => this.close());
    this.addClickListener(this.btnConfirm, this.on_btnConfirm);
    this.cardArr = heroesToDismiss(NewCardService.instance.getNormalCards());
    const returns = dismissalReturns(this.cardArr.flatMap(serverDataOf).filter(({ IsFight }) => !IsFight));
    this.listItem.itemRenderer = ShowItemRender;
    this.listItem.data = returns;
    this.pages.type = returns.length ? "some" : "nothing";
  }

  private on_btnConfirm(): void {
    // With nothing to dismiss, the player gets a message, no request is sent and the dialog stays
    // open.
    if (!this.cardArr.length) return TipsViewSystem.show("当前没有可以一键解雇的英雄");
    net.cardDecompose(this.cardArr);
    this.close();
  }
}
register("HeroManagementAutoFiredTips", HeroManagementAutoFiredTips);

/**
 * The data that the opener must pass. A type of 0 is the ordinary rebirth, and any other value
 * takes the branch of the super rebirth.
 */
interface Rebirth {
  cardId: string;
  /** 1 for the super rebirth. */
  reBirthType: number;
}

export class HeroManagementRebirthTips extends windowOf<typeof rebirthLayout, "effGraph">(
  "HeroManagement/HeroManagementRebirthTips",
  "DIALOG",
) {
  effGraph = onChild(DBGraphRender);

  override onLoad(): void {
    const { cardId, reBirthType } = this.data as Rebirth;
    this.addClickListener(this.btnCancel, () => this.close());
    // The three buttons share one handler, which decides by the rebirth type and not by the
    // button.
    for (const button of [this.btnConfirm, this.btnCost, this.btnSuperRebirth])
      this.addClickListener(button, this.on_btnConfirm);
    this.listItem.itemRenderer = ShowItemRender;
    this.ui.getController("rebirthTyoe").selectedIndex = reBirthType;
    this.content.text = lang(reBirthType ? 24009 : 20500);
    // The super rebirth stops here with its effect, so the item list, the free state and the cost
    // are set only for the ordinary one.
    if (reBirthType) return this.effGraph.load("ui_qianwangchongzhianniu");
    // The look-up gives either one record or an empty list. Wrapping and flattening makes both a
    // list, so `hero` is undefined when there is no record.
    const [hero] = [serverDataOf(cardId)].flat();
    this.listItem.data = hero ? rebirthReturns(hero) : [];
    this.pages.free = isRebirthFree() ? "yes" : "no";
    this.btnCost.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.btnCost.title = String(JsonTableMgr.getList(ConfigType.heroResetConfig)?.[0]?.heroResetCost ?? 0);
  }

  private on_btnConfirm(): void {
    const { cardId, reBirthType } = this.data as Rebirth;
    // The super rebirth only shows a message and sends nothing. The dialog closes in both cases.
    if (reBirthType) TipsViewSystem.show("该功能正在开发中");
    else HeroManagementService.instance.requeseRebirth(cardId, reBirthType);
    this.close();
  }
}
register("HeroManagementRebirthTips", HeroManagementRebirthTips);
