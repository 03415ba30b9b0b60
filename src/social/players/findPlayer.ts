import { form, question } from "#net/requests/forms.ts";
import { getRoleBaseInfo } from "#net/requests/social.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPSeeOtherPlayerInfoRet } from "#schema/Snapshot_proto.ts";

/** The name may be outdated or empty. */
export type Player = readonly [id: number, name: string];

/** Hides the refusal from the player, because a second search follows. */
const silently = form<"record">(
  ({ params }) => [params],
  () => {},
);
const seeByName = question(silently(code.SEARCH_PLAYER_INFO_C, ["PlayerName"]));

/** Requests a player by name. If the name belongs to someone else or no one, requests the player by id. */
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
