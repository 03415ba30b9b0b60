/** A place for a medal on a hero. Medal cells show it as worn. */
export class MedalSlotData {
  heroID?: string;
  locked = true;
  /** The medal in it, 0 for none. */
  medalUID = 0;
  tipsType = 0;
  /** The star from which the hero has the place. */
  openStar = 0;
}
