/*
 * Shows the rewards for time spent in the game, with a countdown to the next one, and lets the
 * player claim them in order. The server's record in `MyData.Activity103info` is the one source:
 * `keep` stores it and sends an event, on which the open window builds its rewards anew from the
 * record and the table. A claim and the end of the countdown both lead to a new request, whose
 * answer takes the same path. The cells hold no state of their own beyond the reward they were
 * given.
 */
import type {
  OnlineRewardView as layout,
  RewardListItem as cellLayout,
} from "#assets/ui/OnlineReward/OnlineRewardView.ts";
import { ActivityType, redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { HPTotalOnlineTimeInfo } from "#schema/Activity_proto.ts";
import { readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { lightFlagged } from "#services/redDots/flags.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ActivityService } from "../ActivityService.ts";

const refreshed = "REFRESH_ONLINEREWARD";
const dot = "M_ACTIVE_12";

/** A reward and its state. */
interface Reward extends ShowItem {
  id: number;
  /** After how many seconds in the game the player gets it. */
  time: number;
  desc: string;
  isTaken: boolean;
  /**
   * Reached but not taken, so never true together with `isTaken`. If 8 is the last one taken and
   * 10 is reached, 9 and 10 are both due, but only 9 is next.
   */
  isDue: boolean;
  /** Whether the player can take it now. The rewards have to be taken in order. */
  isNext: boolean;
}

/** The server's last record. The icon on the home screen requests it before it opens the window. */
const infoNow = () => MyData.Activity103info ?? HPTotalOnlineTimeInfo();

/**
 * Compares each row with two numbers of the record: the online time and the id of the last reward
 * taken. This works only while the ids rise by one in the order of claiming.
 */
function rewardsNow(): Reward[] {
  const { onlineTime, gotAwardId } = infoNow();
  const rows = JsonTableMgr.getList(ConfigType.activity103) ?? [];
  return rows.map(({ id, time, reward, desc }) => {
    const isReached = time <= Number(onlineTime);
    return {
      ...readEntry(reward),
      id,
      time,
      desc,
      isTaken: isReached && id <= gotAwardId,
      isDue: isReached && id > gotAwardId,
      isNext: isReached && id === gotAwardId + 1,
    };
  });
}

/**
 * The record has to be stored before the event goes out, because the listeners read it again
 * through `infoNow`.
 */
function keep(info: HPTotalOnlineTimeInfo): void {
  MyData.Activity103info = info;
  lightFlagged(redNewType.online_reward, dot, info.canGetReward);
  EventMgr.dispatch(refreshed);
}

/** Requests the player's online time and his rewards. */
const ask = () => net.GetOnlineRewardInfo(keep);

function claim(): void {
  net.GetOnlineReward(({ gotAwardCfgId: gotAwardId }) => {
    // The id is compared with the number of rows, which relies on ids that count from 1 without
    // gaps.
    const isLast = gotAwardId === JsonTableMgr.getList(ConfigType.activity103)?.length;
    // Stored before the new request, so that a second tap does not claim the next reward.
    keep({ ...infoNow(), gotAwardId, canGetReward: !isLast });
    // The answer to a claim brings no online time, so the record still has the old one until this
    // request is answered. After the last reward there is nothing left to ask for.
    if (!isLast) ask();
    else if (MyData.redInfo) MyData.redInfo.onlineAward = 0;
  });
}

function captionOf({ isTaken, isDue, isNext, desc }: Reward): string {
  if (isTaken) return "已领取";
  // Has to come before the check of `isDue`, which is also true for the next reward.
  if (isNext) return "可领取";
  return isDue ? "已达成" : desc;
}

class RewardListItem extends cellOf<typeof cellLayout, Reward | null, "frame">() {
  frame = onChild(ShowItemBaseRender);

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    const { data, ui } = this;
    // Without a reward, the cell keeps what it showed before.
    if (!data) return;
    this.frame.data = data;
    this.frame.ui.grayed = data.isTaken;
    this.timeTxt.text = captionOf(data);
    ui.pages.type = data.isTaken ? "claimed" : "open";
    ui.pages.isCanReceive = data.isNext ? "yes" : "no";
  }

  /**
   * The first check that fits decides. A reward still out of reach shows its item instead of a
   * refusal, and a claim is sent only for the one right after the last taken. With 8 taken, a tap
   * on 10 just tells the player to keep to the order.
   */
  private onTap(): void {
    const { data } = this;
    if (!data) return;
    const { onlineTime, gotAwardId, canGetReward } = infoNow();
    const sinceLogin = MyData.serverTime - MyData.loginServerTime;
    if (data.isTaken) TipsViewSystem.show("您已领取了该奖励");
    else if (Number(onlineTime) + sinceLogin <= data.time)
      openScreen(WindowType.ItemTipsView, data.itemID, data.count);
    else if (!canGetReward) TipsViewSystem.show("还不能领取该奖励");
    else if (data.id !== gotAwardId + 1) TipsViewSystem.show("请依次领取奖励");
    else claim();
  }
}

/** Rewards for online time. They have to be taken in order. */
export class OnlineRewardView extends windowOf<typeof layout>("OnlineReward/OnlineRewardView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.itemList.itemRenderer = RewardListItem;
    this.labelTime.text = lang(692);
  }

  /**
   * Listens before it asks, so that the answer finds `showAll` in place. Without a record, the
   * window first shows the rewards as for an online time of 0.
   */
  override onLoad(): void {
    this.on(GameEvent.onlineRewardDataResult, this.showRewards);
    this.on(refreshed, this.showAll);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, ask);
    this.showAll();
    if (!MyData.Activity103info) ask();
  }

  private showAll(): void {
    this.showRewards();
    // Neither taken nor due means not yet reached. The first such row is the nearest one only if
    // the table is sorted by time.
    const next = rewardsNow().find(({ isTaken, isDue }) => !isTaken && !isDue);
    if (!next) {
      // A countdown that is still running would otherwise write over the text below.
      TimerUtils.removeTime(this.labelTime1);
      this.labelTime1.text = "全部达成";
      return;
    }
    // With a reward at 360 seconds and 10 in the record, the countdown starts at 350. At its end
    // the server is asked, as the window does not count online time itself.
    const left = next.time - Number(infoNow().onlineTime);
    countDown(this.labelTime1, { seconds: left, onEnd: ask });
  }

  private showRewards(): void {
    this.itemList.data = rewardsNow();
    if (!ActivityService.instance.getOnlineReardState()) this.end();
  }

  /** After the last reward, the icon on the home screen disappears as well. */
  private end(): void {
    const record = ActivityService.instance.getActivityById(ActivityType.ONLINEREWARD);
    // The event needs the activity's record, but the window closes with or without it.
    if (record) EventMgr.dispatch(GameEvent.ACTIVITY_END, { id: record.id, position: record.position });
    this.close();
  }
}
register("OnlineRewardView", OnlineRewardView);
