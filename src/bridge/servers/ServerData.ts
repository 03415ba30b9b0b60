/** The servers on which the player has a role. The keys are their ids. */
export class ServerData {
  static recentIds: ReadonlyMap<string, 1> = new Map();
}
