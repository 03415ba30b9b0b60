import { net } from "#net/net.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Ranks in a guild. */
const [member, officer, leader] = [0, 2, 3];

interface MemberAction {
  /** `own` is the player's own rank, `other` that of the member. */
  isAllowed(own: number, other: number): boolean;
  run(player: number, name: string): void;
}

const tell = (text: number, name: string) => () => TipsViewSystem.show(lang(text, name));

/** What officers of a guild can do with its members, by the buttons on a member's page. */
export const memberActions = {
  btnAppointCommander: {
    isAllowed: (own) => own === leader,
    run: (player, name) => net.changeUnionLeader(player, tell(4003, name)),
  },
  btnUpgradeOfficer: {
    isAllowed: (own, other) => own === leader && other === member,
    run: (player, name) => net.upJob(player, officer, tell(4004, name)),
  },
  btnDropMember: {
    isAllowed: (own, other) => own === leader && other !== member,
    run: (player, name) => net.upJob(player, member, tell(4005, name)),
  },
  btnKickGuild: {
    isAllowed: (own) => own === officer || own === leader,
    run: (player) => net.kick(player),
  },
} satisfies Record<string, MemberAction>;

export type MemberButton = keyof typeof memberActions;
export const memberButtons = Object.keys(memberActions) as MemberButton[];

/**
 * The buttons that the player may use for another member. This uses the list of members that the guild's screens have
 * requested.
 */
export function actionsOn(player: number): MemberButton[] {
  const members: readonly { id: number; pos: number }[] = MyData.myUnionMemberList ?? [];
  const other = members.find(({ id }) => id === player);
  if (!other || !MyData.myUnionInfo) return [];
  const own = MyData.NewGuildPlayerInfo?.pos ?? member;
  return memberButtons.filter((button) => memberActions[button].isAllowed(own, other.pos));
}
