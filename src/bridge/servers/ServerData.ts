/** The servers with a role of the player, each id under itself. */
export class ServerData {
  static recentIds: ReadonlyMap<string, 1> = new Map();
}
