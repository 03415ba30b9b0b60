import { invite } from "#assets/tables/invite.ts";
import { share } from "#assets/tables/share.ts";
import { vipPrivilege } from "#assets/tables/vipPrivilege.ts";
import { EnumPlatformOpt, InviteGoal } from "#declarations/activities.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { contentsOf, give, goodsIn, show } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";

const { UpdatePlayerAttrType: Change } = Const_proto;

/** In seconds: the time between two shares that count. */
const pause = 60;

const sharesOf = perDay(() => ({ dailyShareTimes: 0, dailyShareReward: [] as number[] }));

interface Invited {
  head: number;
  level: number;
  nickname: string;
}

const invitedBy = perPlayer(() => ({
  mapPlayer: {} as Record<number, Invited>,
  totalCharge: 0,
  maxLevel: 0,
  rewardMap: [] as number[],
}));
const lastShare = perPlayer(() => ({ time: 0 }));

/** The fields about shares in the player's record, including the time from which the next one counts. */
const shareRecord = (player: Player) => ({
  ...sharesOf(player),
  nextShareTime: lastShare(player).time + pause,
});

onEnter((player) => {
  player.json.share = shareRecord(player);
  player.json.invite = invitedBy(player);
}, Moment.server);

const tellShares = (player: Player) =>
  tell(player, Change.UPDATE_SHARE_DATA, JSON.stringify(shareRecord(player)));
const tellInvited = (player: Player) =>
  tell(player, Change.UPDATE_INVITE_DATA, JSON.stringify(invitedBy(player)));
onNewDay(tellShares);

/**
 * The login does not say who has invited the player. So one of the town's people counts as invited: the one whose
 * progress is closest to that of the sharing player.
 */
function inviteSomebody(player: Player): void {
  const invited = invitedBy(player);
  const distance = ({ info }: Player) => Math.abs(info.level - player.info.level);
  const [guest] = inhabitants()
    .filter(({ info }) => !invited.mapPlayer[info.PlayerId])
    .sort((a, b) => distance(a) - distance(b));
  if (!guest) return;
  const { PlayerId, head, level, name, VipLevel } = guest.info;
  invited.mapPlayer[PlayerId] = { head, level, nickname: name };
  // The people of the town never pay, so the payment for their VIP level is used, in yuan.
  invited.totalCharge += vipPrivilege.rows[VipLevel]!.needRechargeGold / 10;
  invited.maxLevel = Math.max(invited.maxLevel, level);
  tellInvited(player);
}

function onShare(player: Player): void {
  const last = lastShare(player);
  if (now() < last.time + pause) return;
  last.time = now();
  sharesOf(player).dailyShareTimes++;
  tellShares(player);
  inviteSomebody(player);
}

/** The rewards for today's shares that were not taken. */
export function leftForShares(player: Player): string[] {
  const { dailyShareTimes, dailyShareReward } = sharesOf(player);
  return share.rows
    .filter(({ id, times }) => times <= dailyShareTimes && !dailyShareReward.includes(id))
    .map(({ reward }) => goodsIn(reward));
}

/** Gives a reward if it was reached and not taken. */
function claim(player: Player, taken: number[], id: number, reward: number, isReached: boolean): void {
  if (taken.includes(id)) refuse(ReturnCode.alreadyTaken);
  if (!isReached) refuse(ReturnCode.notYet);
  taken.push(id);
  show(player, give(player, contentsOf(reward)));
}

function claimShare(player: Player, id: number): void {
  const { times, reward } = share.rows.find((row) => row.id === id) ?? refuse(ReturnCode.failed);
  const { dailyShareTimes, dailyShareReward } = sharesOf(player);
  claim(player, dailyShareReward, id, reward, dailyShareTimes >= times);
  tellShares(player);
}

function claimInvitation(player: Player, id: number): void {
  const row = invite.rows.find((one) => one.id === id) ?? refuse(ReturnCode.failed);
  const { mapPlayer, totalCharge, maxLevel, rewardMap } = invitedBy(player);
  const reached: Record<number, number> = {
    [InviteGoal.players]: Object.keys(mapPlayer).length,
    [InviteGoal.recharge]: totalCharge,
    [InviteGoal.level]: maxLevel,
  };
  claim(player, rewardMap, id, row.reward, reached[row.type]! >= row.progress);
  tellInvited(player);
}

const operations: Record<number, (player: Player, id: number) => void> = {
  [EnumPlatformOpt.PLATFORM_OPT_SHARE]: onShare,
  [EnumPlatformOpt.PLATFORM_OPT_SHARE_REWARD]: claimShare,
  [EnumPlatformOpt.PLATFORM_OPT_INVITE_REWARD]: claimInvitation,
};

answer(NetConst.GW_CLIENT_PLATFORM_OPT, (player, { m_nOpt, m_nID }) => {
  const operate = operations[m_nOpt] ?? refuse(ReturnCode.failed);
  operate(player, m_nID);
});
