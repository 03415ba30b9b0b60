/*
 * Answers requests to look at another player, found by name or by id. Both ways meet in one
 * function, which joins the other player's public record and best lineup with the asker's own
 * friendships and blocks.
 */
import { HP_proto, type Snapshot_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { playerNamed, playerOf } from "#server/core/players.ts";
import type { Player } from "#server/core/Player.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { bestLineup } from "#server/services/power.ts";
import { circleOf, hasBlocked } from "./friends.ts";

/** The data about a player that everyone can request. Currencies are left out. */
export function publicRecordOf({ info }: Player): Snapshot_proto.SnapshotPlayerInfo {
  const { PlayerId, VipLevel, name, level, combat, guildID, guildName, head, picframeID } = info;
  const nothing = new Uint64();
  return {
    PlayerId,
    VipLevel,
    name,
    level,
    combat,
    guildID,
    guildName,
    head,
    picframe: picframeID,
    Gold: nothing,
    Coin: nothing,
    Recharge: 0,
  };
}

function snapshotOf(player: Player) {
  const heroes = bestLineup(player, heroesOf(player).byId.values());
  // The power worked out with the lineup replaces the hero's own combat value, so combat must stay
  // after the spread.
  return {
    Version: 1,
    PlayerId: player.info.PlayerId,
    PlayerInfo: publicRecordOf(player),
    LastLogoutTime: player.info.logoutTime,
    CardInfo: heroes.map(({ hero, power }) => ({ ...hero, combat: Uint64.Create(power) })),
  };
}

/**
 * Looks at the asker's blocks alone. If the other player has blocked the asker, IsSendAllow stays
 * true, so this answer doesn't give the block away.
 */
function asSeenBy(player: Player, other: Player) {
  const IsShield = hasBlocked(player, other);
  return {
    PlayerInfo: snapshotOf(other),
    IsFriend: circleOf(player).friends.has(other),
    IsShield,
    IsSendAllow: !IsShield,
  };
}

// A name that nobody has is refused with a code of its own.
inform(HP_proto.code.SEARCH_PLAYER_INFO_C, (player, { PlayerName }) =>
  asSeenBy(player, playerNamed(PlayerName) ?? refuse(ReturnCode.noSuchPlayer)),
);
inform(HP_proto.code.SEE_OTHER_PLAYER_INFO_C, (player, { PlayerId }) => asSeenBy(player, playerOf(PlayerId)));
