/*
 * Fills a window with announcements when it loads. The notice comes from a source that depends on
 * the runtime, its content is turned into a list with at least one entry, and each entry is shown
 * by a cell that fits its height to its text. Loading also stores the notice's id and switches its
 * red dot off.
 */
import type { GameNoticeView as layout, noticeItem } from "#assets/ui/LoadingUI/notices.ts";
import { classIfLoaded, register } from "#declarations/classes.ts";
import { runtime } from "#engine/device.ts";
import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { Notice } from "../operator/servers.ts";
import { platform } from "../platform.ts";
import { textItemOf } from "./TextItem.ts";

interface Announcement {
  title: string;
  content: string;
}

/** Shown if the operator has no announcements. */
const introduction = [
  "时空裂缝撕开了大陆，六个时代的英雄在同一座城下相遇。",
  "你是这座城的指挥官：招募英雄，编成阵容，带领他们穿越荒原，把裂缝一道道封上。",
  "集结同伴，加入军团，让英雄之城的旗帜飘得更远！",
].join("\n\n");

class NoticeItem extends textItemOf<typeof noticeItem, Announcement>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.titleTxt.text = this.data.title;
    this.contentTxt.text = this.data.content;
    // The height is taken from contentTxt, so its text must be set before this call.
    this.fit(this.contentTxt);
  }
}

/** The operator's announcements. */
export class GameNoticeView extends windowOf<typeof layout>("LoadingUI/GameNoticeView", "DIALOG") {
  override onLoad(): void {
    const notice = currentNotice();
    this.contentList.itemRenderer = NoticeItem;
    this.contentList.data = announcementsOf(notice);
    GameLocalStorage.saveCommon(GameLocalStorage.gameNotice, notice?.id ?? "");
    classIfLoaded("RedMgr")?.updateValue("M_GAME_NOTICE", false);
  }
}

function currentNotice(): Notice | undefined {
  // serverOfMiniGame fills this list; until then there is no notice.
  if (runtime() === "qqgame") return platform.MiniGamePlayServerList?.notice;
  return runtime() === "native" ? platform.getGameNotice() : undefined;
}

function announcementsOf(notice: Notice | undefined): Announcement[] {
  const content = notice?.content;
  // An array with entries is used as it is. A string becomes the text of one entry, and anything
  // else, an empty array included, gives the introduction.
  if (Array.isArray(content) && content.length) return content;
  return [{ title: "游戏公告", content: typeof content === "string" ? content : introduction }];
}

register("GameNoticeView", GameNoticeView);
