/** The servers with a role of the player, each id under itself. */
export class ServerData {
  static recentIds: Record<string, 1> = {};
}
