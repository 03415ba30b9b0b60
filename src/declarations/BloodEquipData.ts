export interface BloodRefineAttribute {
  attrId: number;
  /** 1 a plain value, 2 tenths of a percent. */
  valueType: number;
  val: number;
  /** The row of `bloodAttrWash` that limits the value. */
  defId: number;
}

export interface BloodEquipKind {
  /** The row of `bloodBaseEquip`. */
  equipmentId: number;
  score: number;
  part: number;
  star: number;
  name: string;
  attrType: number;
  suitId: number;
  icon: string;
}

/** A blood weapon that the player owns. */
export interface OwnedBloodEquip extends BloodEquipKind {
  id: string;
  /** The hero who wears it; "" for none. */
  cardId: string;
  quality: number;
  attrValue: number;
  refineData?: {
    refineTime: number;
    attrs: BloodRefineAttribute[];
    /** The result of the last refinement, until it is saved or dropped. */
    unSaveAttrs: BloodRefineAttribute[];
  } | null;
  /** 1 until the player has opened its tips. */
  isNew: number;
}

/** A blood weapon that is shown from its table row alone. */
export interface ShownBloodEquip extends BloodEquipKind {
  id?: undefined;
  /** The values of the three qualities, joined by ",". */
  attrValueRange: string;
  /** 1 if it can be chosen for a wish slot of the summon, 2 if it is in one. */
  viewType?: number;
}

/** A blood weapon. Only an owned one has an `id`. */
export type BloodEquipData = OwnedBloodEquip | ShownBloodEquip;
