import { unfitName } from "#bridge/start/nameRule.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { HP_proto } from "#schema/schema.ts";
import { accountIn, answer, answerAnyone, enter, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody, visitors } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf, addAccount, forget, playerNamed, setName } from "#server/core/players.ts";
import { now, onClockMoved } from "#server/core/time.ts";
import { amountOf, take } from "#server/services/goods.ts";
import { constant } from "#server/services/constants.ts";
import { startingBlocks } from "./blocks.ts";

const loggedInElsewhere = 1;
/** The longest name of an account. Long enough for names that players type and for those of operators. */
const longestAccount = 300;
/** How many accounts without a role are kept. */
const mostWithoutRole = 500;
/** Roles are never removed. More than this would fill the memory, and the server would end for all players. */
const mostRoles = 5000;

answerAnyone(HP_proto.sys.HEART_BEAT, () => ({ TimeStamp: now() }));
onClockMoved(() => {
  for (const player of everybody()) player.push(HP_proto.sys.HEART_BEAT, { TimeStamp: now() });
});

// The name of the account is enough to log in, because the server only accepts connections from this computer.
answerAnyone(HP_proto.code.LOGIN_C, (session, { Puid: account, ServerID }) => {
  if (!account || account.length > longestAccount) refuse(ReturnCode.failed);
  const player = inhabitantIn(account) ?? accountOf(account) ?? newPlayer(account);
  if (player.session && player.session !== session) {
    player.push(HP_proto.code.PLAYER_KICKOUT_S, { Reason: loggedInElsewhere });
    player.session.close();
  }
  session.enter(player);
  player.info.serverID = ServerID;
  if (player.hasRole) session.afterReply(() => enter(player));
  return { PlayerId: player.info.PlayerId, RoleItemId: player.hasRole ? 1 : 0, TimeStamp: now() };
});

/** The game adds its channel in front of the typed name, and encodes spaces as "%20". */
function inhabitantIn(account: string): Player | undefined {
  const [name] = /inhabitant \d+$/.exec(account.replace("%20", " ")) ?? [];
  return name ? accountOf(name) : undefined;
}

const withoutRole = new Set<Player>();

/** Clients can create accounts without any cost, so the oldest ones without a role are deleted. */
function makeRoom(): void {
  for (const player of withoutRole) {
    if (withoutRole.size < mostWithoutRole) return;
    if (player.session) continue;
    withoutRole.delete(player);
    forget(player);
  }
}

function newPlayer(account: string): Player {
  makeRoom();
  const player = addAccount(account);
  withoutRole.add(player);
  Object.assign(player.json, startingBlocks());
  return player;
}

answerAnyone(HP_proto.code.ROLE_CREATE_C, (session, { RoleName }) => {
  const player = accountIn(session);
  // The client repeats the request after a lost connection.
  if (player.hasRole) return;
  if (visitors().length >= mostRoles) refuse(ReturnCode.failed);
  takeName(player, RoleName);
  withoutRole.delete(player);
  Object.assign(player.info, { genTime: now(), level: 1, head: player.json.headIDMap[0] });
  session.afterReply(() => enter(player));
});

/** How many changes of the name are free, and the price of each further one. */
const { num: freeNames, zs: nameCost } = constant<{ num: number; zs: number }>(Enumcommon.ID_20501);

answer(HP_proto.code.RENAME_C, (player, { newName }) => {
  // Keeping the old name costs nothing.
  if (newName === player.info.name) return;
  const cost = player.json.modifNicknameCount < freeNames ? 0 : nameCost;
  if (amountOf(player, MoneyType.DIADOM) < cost) refuse(ReturnCode.noBars);
  takeName(player, newName);
  if (cost) take(player, `${ShowItemType.ItemType_1}_${MoneyType.DIADOM}_${cost}`);
  player.json.modifNicknameCount++;
});

const fits = (name: string) => name.length >= 2 && name.length <= 6 && !unfitName.test(name);

function takeName(player: Player, name: string): void {
  if (!fits(name)) refuse(ReturnCode.failed);
  if ((playerNamed(name) ?? player) !== player) refuse(ReturnCode.nameTaken);
  setName(player, name);
}
