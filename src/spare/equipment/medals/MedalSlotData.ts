/** A place for a medal on a hero. The cells of medals show its medal as worn. */
export class MedalSlotData {
  heroID?: string;
  locked = true;
  /** The id of the medal in it, or 0. */
  medalUID = 0;
  tipsType = 0;
  /** The hero's star that opens the place. */
  openStar = 0;
}
