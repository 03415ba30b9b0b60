/*
 * Lists the guild's guardians on three tabs and leads to the help and to the sum of their bonuses.
 * Choosing a tab, news of the guild and the answer about the waiting time all end in drawList.
 * That method reads MyData afresh, so it can be called whenever something may have changed.
 */
import type { GuildGuardView as layout } from "#assets/ui/Guild/GuildGuardView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { GuildService } from "../GuildService.ts";
import { type Guardian, rowOf } from "./guardians.ts";
import { GuildGuardItemRender } from "./GuildGuardItemRender.ts";
import { isForMember } from "../membersOnly.ts";

const pages = 3;

/** The guardians of the guild. Members raise them, which makes the heroes of all members stronger. */
export class GuildGuardView extends pageWindowOf<typeof layout>("Guild/GuildGuardView", "FULL") {
  override onInit(): void {
    super.onInit();
    this.listGuard.itemRenderer = GuildGuardItemRender;
  }

  override onLoad(): void {
    if (!isForMember(this)) return;
    this.addClickListener(this.btnHelp, () => openScreen(WindowType.HelpTipsView, 60));
    this.addClickListener(this.btnAttr, () => openScreen("GuildGuard"));
    for (const event of [GameEvent.unionInfoDataResult, GameEvent.RESFRESHGUILDGUARD])
      this.on(event, this.drawList);
    this.selectTab(0);
    // The list may already stand there with an older waiting time, so it is drawn again once the
    // service has the present one.
    GuildService.instance.getGuildGuardUpTime(this.drawList, this);
  }

  override addRed(): void {
    // Tabs count from 0 and the names of the dots from 1, so tab 0 carries V_GUILD_GUARD_1.
    for (let page = 0; page < pages; page++)
      RedMgr.register(`V_GUILD_GUARD_${page + 1}`, this.getTabObj(page)!, this);
  }

  override onPageSelected(): void {
    this.drawList();
  }

  private drawList(): void {
    // An answer can arrive after the window has closed or when there is no guild.
    if (!this.stage || !MyData.myUnionInfo) return;
    const guardians: readonly Guardian[] = MyData.myUnionInfo.guildAttrUpInfo;
    // The tab comes from the Type in the table's row, which counts from 1: page 0 shows Type 1.
    this.listGuard.data = guardians.filter((one) => Number(rowOf(one).Type) === this.pageIndex + 1);
    GuildService.instance.checkGuardRed();
  }

  override onHide(): void {
    // Guardians strengthen the heroes, so listeners are told to update them on closing, whether or
    // not something was raised.
    EventMgr.dispatch(GameEvent.Update_All_Card_Data);
  }
}
register("GuildGuardView", GuildGuardView);
