import { kingTitle } from "#assets/tables/kingTitle.ts";
import { Frame } from "#assets/tables/picframe.ts";
import { day, midnight } from "#declarations/days.ts";
import { RankType } from "#declarations/social.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { act } from "#server/core/players.ts";
import { afterEach, answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { onHeroes } from "#server/heroes/heroes.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { tell } from "#server/services/money.ts";
import { giveFrame, giveTitle, takeTitle } from "#server/social/userInfo.ts";
import { boardOfCamp } from "./boards.ts";
import { rankedPlayers } from "./rankings.ts";

/** The owner of the best hero in a camp is its king. The king gets a title and can write in the camp's colour. */

const { UpdatePlayerAttrType: Change } = Const_proto;
const { code } = HP_proto;

const kings = new Map<number, Player>();
/** Whether heroes have changed since the kings were last computed. */
let isOld = true;
onHeroes(() => void (isOld = true));

function crown(): void {
  if (!isOld) return;
  isOld = false;
  for (const { id, titleid } of kingTitle.rows) {
    const before = kings.get(id);
    const [king] = rankedPlayers(boardOfCamp(id));
    if (!king || king === before) continue;
    kings.set(id, king);
    if (before) takeTitle(before, titleid);
    giveTitle(king, titleid);
    for (const one of [before, king]) if (one) tellColors(one);
    if (inhabitants().includes(king)) act(king, code.SET_CHAT_COLOR_C, { m_nColourID: id });
  }
}

/** The colours in which a player can write, by the camps. */
const colorsOf = (player: Player) => [...kings].filter(([, king]) => king === player).map(([id]) => id);

function tellColors(player: Player): void {
  player.jsonExt.rankking1 = colorsOf(player);
  if (!player.jsonExt.rankking1.includes(player.jsonExt.chatColour)) player.jsonExt.chatColour = 0;
  tell(player, Change.UPDATE_RANKKING1, JSON.stringify(player.jsonExt.rankking1));
}

onEnter((player) => {
  // There are no kings while the people of the town are being created.
  if (player.session) crown();
  player.jsonExt.rankking1 = colorsOf(player);
}, Moment.server);
afterEach(crown);

/** Each morning, the strongest player gets a frame. */
const awardStrongest = () =>
  at(midnight(now()) + day, () => {
    const [strongest] = rankedPlayers(RankType.RANK_TYPE_BATTLEPOWER);
    if (strongest) giveFrame(strongest, Frame.strongest);
    awardStrongest();
  });
awardStrongest();

answer(code.SET_CHAT_COLOR_C, (player, { m_nColourID }) => {
  if (m_nColourID && kings.get(m_nColourID) !== player) refuse(ReturnCode.failed);
  player.jsonExt.chatColour = m_nColourID;
  tell(player, Change.UPDATE_CHATCOLOUR, m_nColourID);
});
