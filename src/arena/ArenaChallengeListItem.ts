/*
 * Draws one row of the opponents' list and starts a fight when either of its two buttons is
 * tapped. New row data fills the face, the texts and the price. A tap compares the tickets needed
 * with the tickets held, and leads to a confirmation window, a message or the fight. Price and tap
 * both read the current counts when they run, so the row must be redrawn after a change of tickets
 * or free challenges.
 */
import type { ArenaChallengeListItem as layout } from "#assets/ui/ArenaView/challenge.ts";
import type { ArenaChallengeData } from "#declarations/ArenaChallengeData.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { ArenaService } from "./ArenaService.ts";
import { barsForTicket, challenge, ticketsHeld } from "./challenge.ts";

const noBarsText = 103;

/** An opponent whom the player can challenge, and the price. */
export class ArenaChallengeListItem extends cellOf<typeof layout, ArenaChallengeData, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.freeBtn.on("touchTap", this.fight, this);
    this.fightBtn.on("touchTap", this.fight, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { m_nPlayerID, m_strNickname, m_nHead, m_nLevel, m_nBattlePower, m_nScore, rank } = this.data;
    this.rankTxt.text = String(rank);
    this.face.setLevel(m_nLevel);
    this.face.setFaceKuang(0);
    this.face.setHead(m_nHead, m_nPlayerID > 0, m_nPlayerID, m_strNickname);
    this.nameTxt.text = m_strNickname;
    this.powerTxt.setVar("value", m_nBattlePower);
    this.scoreTxt.setVar("value", m_nScore);
    this.showCost();
  }

  private showCost(): void {
    // The count is 0 while a free challenge is left, so 0 selects "free" and 1 selects "paid".
    this.pages.cost = ArenaService.ins.getNeedTicktCount() ? "paid" : "free";
    const hasTicket = ticketsHeld() > 0;
    const { DIADOM, jingjitiaozhanquan } = MoneyType;
    // One held ticket is enough to show the ticket's icon and a price of 1. Without one, the
    // button shows gold bars and the price of a ticket in bars.
    this.fightBtn.icon = R.getMoneyIcon(hasTicket ? jingjitiaozhanquan : DIADOM) ?? "";
    this.fightBtn.cost.text = String(hasTicket ? 1 : barsForTicket());
  }

  private fight(): void {
    // At most one ticket is needed, so this is true only without both a free challenge and a
    // ticket (1 > 0). With a free challenge, 0 > 0 is false and the fight starts at once.
    const isShort = ArenaService.ins.getNeedTicktCount() > ticketsHeld();
    if (isShort && !ArenaService.ins.SHOW) return openScreen("ArmyTipsView", this.data);
    // Reached only when the confirmation is turned off. Otherwise ArmyTipsView makes its own check
    // of the bars.
    if (isShort && !BagService.instance.checkEnough(MoneyType.DIADOM, barsForTicket()))
      return TipsViewSystem.show(lang(noBarsText));
    challenge(this.data!);
  }
}
