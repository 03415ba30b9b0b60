import { form, question } from "#net/requests/forms.ts";
import { getRoleBaseInfo } from "#net/requests/social.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPSeeOtherPlayerInfoRet } from "#schema/Snapshot_proto.ts";

/** The name may be an old one, or not be known. */
export type Player = readonly [id: number, name: string];

/** The player hears of no refusal: he is looked for in another way. */
const silently = form<"record">(
  ({ params }) => [params],
  () => {},
);
const seeByName = question(silently(code.SEARCH_PLAYER_INFO_C, ["PlayerName"]));

/** Asks for a player by his name, and by his number where the name is somebody else's by now, or nobody's. */
export function findPlayer(
  [id, name]: Player,
  onFound: (found: HPSeeOtherPlayerInfoRet) => void,
  onNobody: () => void,
): void {
  const seeById = () => getRoleBaseInfo(id, onFound, null, onNobody);
  const check = (found: HPSeeOtherPlayerInfoRet) => {
    if (found.PlayerInfo.PlayerInfo.PlayerId === id) onFound(found);
    else seeById();
  };
  if (name) seeByName(name, check, null, seeById);
  else seeById();
}
