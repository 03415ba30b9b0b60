/*
 * Lets accounts in and creates their roles, all in memory. A login binds the session to the
 * account's player; one without a role has to create it before entering. Both ways enter only
 * after the reply has been sent.
 */
import { HP_proto } from "#schema/schema.ts";
import { answer, answerAnyone, enter, refuse, ReturnCode } from "./core/answers.ts";
import { Player } from "./core/Player.ts";
import { now } from "./core/time.ts";

const loggedInElsewhere = 1;

/** By account. Whoever knows an account's name is let in: the server hears this machine alone. */
const players = new Map<string, Player>();

answerAnyone(HP_proto.sys.HEART_BEAT, () => ({ TimeStamp: now() }));

answerAnyone(HP_proto.code.LOGIN_C, (session, { Puid: account, ServerID }) => {
  let player = players.get(account);
  if (!player) players.set(account, (player = new Player(players.size + 1, account)));
  // A repeated login over the same session must not close that session. For another one, the
  // reason is pushed first, while the old connection is still open.
  if (player.session && player.session !== session) {
    player.push(HP_proto.code.PLAYER_KICKOUT_S, { Reason: loggedInElsewhere });
    player.session.close();
  }
  session.enter(player);
  player.info.serverID = ServerID;
  if (player.hasRole) session.afterReply(() => enter(player));
  return { PlayerId: player.info.PlayerId, RoleItemId: player.hasRole ? 1 : 0, TimeStamp: now() };
});

answer(HP_proto.code.ROLE_CREATE_C, (player, { RoleName }) => {
  // Asked again after a lost connection.
  if (player.hasRole) return;
  // The comparison is exact, so "Hans" and "hans" are different names.
  if ([...players.values()].some(({ info }) => info.name === RoleName)) refuse(ReturnCode.nameTaken);
  Object.assign(player.info, { name: RoleName, genTime: now(), level: 1 });
  player.session?.afterReply(() => enter(player));
});
