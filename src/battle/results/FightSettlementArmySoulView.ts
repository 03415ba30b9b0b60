/*
 * Fills a result window from the fight's parameters and from the soul row that
 * `ArmyData.challengeId` names. Loading wires the buttons, the list of links and the countdown,
 * then writes the bonuses and draws the soul's card. The close button, a tapped link and the end
 * of the countdown all lead to `close`, so the work that must follow the fight sits in `onHide`
 * instead of in each of these paths.
 */
import type { FightSettlementArmySoulView as layout } from "#assets/ui/FightSettlement/results.ts";
import { classNamed, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { closeFightOf } from "./closing.ts";
import type { FightSettlementParams } from "./records.ts";

/** Rows of `Jump`. */
const ways = [20, 80, 70];
const openSeconds = 10;
const noticeDelay = 500;

/** The attributes that a soul increases for its camps. */
const [attack, life] = [15, 16];

/**
 * `ArmyData` is looked up when the timer fires, and the function holds no reference to the window,
 * so it can run after the window has gone.
 */
const showNotice = () => classNamed("ArmyData").showArmyNotice();

/** The result of a challenge for an army soul. Shows what the soul gives. */
export class FightSettlementArmySoulView extends windowOf<typeof layout>(
  "FightSettlement/FightSettlementArmySoulView",
  "TIPS",
  { packages: ["ArmySoul"] },
) {
  override destoryType = 1;
  private card: FairyRender | null = null;

  private get params(): FightSettlementParams {
    return this.data;
  }

  override onLoad(): void {
    const { loseList, yesBtn, btnDetail, timetxt } = this;
    this.addClickListener(yesBtn, () => this.close());
    this.addClickListener(btnDetail, () => FairyGUI.open(["FightSettlementDetailView", this.params.report]));
    loseList.itemRenderer = GListLabelRender;
    // The index picks the layout of the row, so the order of `ways` must match it: 20 is drawn
    // with Way0, 80 with Way1 and 70 with Way2.
    loseList.itemProvider = (index) => `FightSettlement/Way${index}`;
    loseList.data = ways.map((jump) => ({ jump }));
    this.onDisplayEvent(loseList, "itemTap", ({ data: { data } }: EngineEvent<ItemTap>) => {
      UIUtils.openView(data.jump);
      this.close();
    });
    this.ui.getController("cType").selectedIndex = this.params.isWin ? 0 : 1;
    countDown(timetxt, {
      seconds: openSeconds,
      text: lang(20006),
      format: "seconds",
      onEnd: () => this.close(),
    });
    this.showSoul();
  }

  private showSoul(): void {
    const soul = JsonTableMgr.getByKey(ConfigType.armysoul, classNamed("ArmyData").challengeId);
    // Without a row for the soul, the texts and the card stay as the layout has them, while the
    // buttons and the countdown still work.
    if (!soul) return;
    const camps = classNamed("HeroConfigs").getHeroRaceStr(soul.race);
    // Table values are hundredths of the number shown, and a missing attribute counts as 0.
    // `toFixed` rounds to two decimals and `Number` drops trailing zeros: 1250 becomes "12.50" and
    // then 12.5.
    const share = (attribute: number) => Number(((soul.attr?.[attribute] ?? 0) * 0.01).toFixed(2));
    this.addAtt0.text = lang(20007, camps, share(attack));
    this.addAtt1.text = lang(20008, camps, share(life));
    this.addAtt2.text = lang(20009, soul.all_race);
    this.addRaceTxt.text = "";
    this.showCard(soul);
  }

  /** The package of the souls' hall contains the cell that shows a soul. */
  private showCard(soul: unknown): void {
    this.warCard.touchable = false;
    // One renderer is kept for the window and later calls only give it new data, as a second one
    // would be bound to the same `warCard`.
    if (!this.card) {
      this.card = new (classNamed("ArmyHeroItemRender"))(this.warCard);
      this.card.skinName = this.warCard;
    }
    this.card.data = soul;
  }

  override onHide(): void {
    // The countdown has to stop here, because the player can leave before it ends and its `onEnd`
    // would call `close` again.
    TimerUtils.removeTime(this.timetxt);
    closeFightOf(this.params.type);
    TimerManager.ins().doTimer(noticeDelay, 1, showNotice);
  }
}

register("FightSettlementArmySoulView", FightSettlementArmySoulView);
