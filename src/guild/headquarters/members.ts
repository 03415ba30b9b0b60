/*
 * Fills a list with the guild's members and draws their rows. The function at the end takes the
 * members held by MyData, has GuildData sort them, and copies each into a row together with one
 * flag for the whole list. A row then shows its manage button only if that flag is set and the
 * player's rank allows it. A tap on the button leads to the member's info window, or to a notice
 * on the player's own row.
 */
import type { GuildMemberItemRender as layout } from "#assets/ui/Guild/headquarters.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import type { List } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Common } from "#shell/util/Common.ts";
import { GuildData, type Member } from "../GuildData.ts";

/** The ids of the texts for the ranks. Rank 1 does not exist. */
const ranks: readonly (number | undefined)[] = [185, undefined, 187, 186];
/**
 * Passed on to the info window when it is opened from a member's row.
 */
const managing = 1;

interface Row extends Member {
  /** Whether the row has the button with which officers manage the member. */
  isManage: boolean;
}

export class GuildMemberItemRender extends cellOf<typeof layout, Row | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.btnManage.on("touchTap", this.manage, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, job, nickname, userInfo, isManage } = this.data;
    const { lv, head, picframe, totalContribute, lastOffLineTime } = userInfo;
    this.face.setLevel(lv);
    this.face.setHead(head, id !== MyData.user.id, id, nickname);
    this.face.setFaceKuang(picframe);
    this.role_name.text = nickname;
    // A missing or zero time leaves 0 or NaN here, and text 4012 then replaces the passed time.
    const left = Number(lastOffLineTime);
    this.time.text = left ? Common.passTime(left) : lang(4012);
    this.post.text = ranks[job] ? lang(ranks[job]) : "";
    this.contribute.text = String(totalContribute);
    this.pages.state = isManage && this.isShowOperation() ? "managed" : "plain";
  }

  private isShowOperation(): boolean {
    const { job } = this.data!;
    // Rank 0 can be managed by anyone who has the flag. Above that the player's rank must be the
    // greater number: 3 manages 2, but 2 manages neither 2 nor 3.
    return !job || GuildData.inst.getGuildJob() > job;
  }

  private manage(): void {
    const { id, nickname } = this.data!;
    if (id === MyData.user.id) TipsViewSystem.show(lang(373));
    else openScreen(WindowType.PlayerInfoView, [id, nickname], managing);
  }
}

export function showMembers(list: List, isManage: boolean): void {
  const members = GuildData.inst.sortMemberMap(MyData.myUnionMemberList ?? []);
  // The spread makes new objects, so the flag is not written into the members that MyData holds.
  list.data = members.map((member): Row => ({ ...member, isManage }));
}
