import { Mail_proto } from "#schema/schema.ts";
import type { Player } from "#server/core/Player.ts";
import { sendMail } from "#server/social/mail.ts";

/** The result of a fight for one of the players. The values are the numbers of mails. */
enum Kind {
  heldOff = 10,
  failed = 11,
  wasBeaten = 12,
  won = 35,
}

function note(player: Player, other: Player, kind: Kind, points: number): void {
  const { name, PlayerId, level, head, picframeID } = other.info;
  const values = ["", name, points, PlayerId, level, "", head, picframeID];
  sendMail(player, { template: kind, values, type: Mail_proto.MailType.ARENA_ALL });
}

/** Adds the fight to the records of both players. */
export function noteFight(attacker: Player, defender: Player, isWon: boolean, points: number): void {
  note(attacker, defender, isWon ? Kind.won : Kind.failed, points);
  note(defender, attacker, isWon ? Kind.wasBeaten : Kind.heldOff, points);
}
