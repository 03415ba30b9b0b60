/*
 * Draws the card from MyData.NewGuildPlayerInfo and the guildMemberActive table: the present
 * level, up to two bonuses beside their values at the next level, and the reward on the way there.
 * A commit looks up the rows of the present and the next level, then runs showWay while a next
 * level exists and showEnd otherwise. The card keeps no figures of its own, so it must be
 * invalidated again after MyData changes.
 */
import type { ActivityCard as layout } from "#assets/ui/Guild/activity.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { attributeName } from "../bonusTexts.ts";
import { fill } from "../GuildCard.ts";
import { GuildService } from "../GuildService.ts";

type Level = TableRow<typeof ConfigType.guildMemberActive>;

const help = 62;
const [reached, awaited] = [0x006600, 0xcc3300];

/** The level of the player's activity, its bonus for the player's heroes, and the next bonus. */
export class ActivityCard extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.rewardList2.itemRenderer = ShowItemRender;
    this.btnLQ.on("touchTap", () => GuildService.instance.getGuildActiveReward(), this);
    this.clickLoad.on("touchTap", () => openScreen(WindowType.GuildHYRewardView), this);
    this.btnHelpHY.on("touchTap", () => openScreen(WindowType.HelpTipsView, help), this);
  }

  protected override commitProperties(): void {
    const { activeId, allActiveValue, dayActiveValue } = MyData.NewGuildPlayerInfo;
    // Keys in this table are one above the level: level 0 is key 1, level 50 is key 51.
    const levelAt = (level: number) => JsonTableMgr.getByKey(ConfigType.guildMemberActive, level + 1);
    const present = levelAt(activeId);
    // Without a row for the present level nothing is written, and the card keeps what it showed
    // before.
    if (!present) return;
    const next = present.nextId ? levelAt(activeId + 1) : undefined;
    this.hyLvTxt.text = `Lv.${activeId}`;
    this.dailyHYTxt.setVar("v", dayActiveValue);
    this.showAttributes(present, next);
    if (next) this.showWay(present, next, allActiveValue);
    else this.showEnd(present);
  }

  private showAttributes(present: Level, next?: Level): void {
    const lines = [
      [this.attrType1, this.attrTxt1, this.attrJT1, this.attrTxt2],
      [this.attrType2, this.attrTxt3, this.attrJT2, this.attrTxt4],
    ] as const;
    const after = bonusesIn(next?.attr);
    // There are two lines on the card. A third bonus would find no entry in lines and the
    // destructuring would throw, so the list is cut to two.
    for (const [index, { attrType, attrValue }] of bonusesIn(present.attr).slice(0, 2).entries()) {
      const [type, now, arrow, then] = lines[index]!;
      type.text = `${attributeName(attrType)}：`;
      now.text = String(attrValue);
      arrow.visible = then.visible = next !== undefined;
      // Bonuses of the two levels are paired by position, not by attrType.
      then.text = String(after[index]?.attrValue ?? "");
    }
  }

  private showWay({ exp }: Level, { award, desc2 }: Level, gathered: number): void {
    // The target comes from the present row, the reward and caption from the next one. With exp
    // 30, 29 gathered gives "29/30" and no claim, and 30 makes the claim due.
    Object.assign(this.hyProgressBar, { max: exp, value: gathered, title: `${gathered}/${exp}` });
    this.rewardList2.data = readDropText(award);
    this.pages.claim = gathered >= exp ? "due" : "none";
    this.lqDescTxt.text = desc2;
    this.lqDescTxt.color = awaited;
  }

  private showEnd({ nextId, award }: Level): void {
    fill(this.hyProgressBar, "满级");
    this.rewardList2.data = nextId ? readDropText(award) : [];
    this.pages.claim = "none";
    this.lqDescTxt.text = "您的升级奖励已全部领取";
    this.lqDescTxt.color = reached;
  }
}
