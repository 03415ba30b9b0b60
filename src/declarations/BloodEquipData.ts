export interface BloodRefineAttribute {
  attrId: number;
  /** 1 a plain value, 2 tenths of a percent. */
  valueType: number;
  val: number;
  /** The row of `bloodAttrWash` that bounds the value. */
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
  /** The hero who wears it, "" for none. */
  cardId: string;
  quality: number;
  attrValue: number;
  refineData?: {
    refineTime: number;
    attrs: BloodRefineAttribute[];
    /** The outcome of the last refine, until it is saved. */
    unSaveAttrs: BloodRefineAttribute[];
  } | null;
  /** 1 until its tips have been opened. */
  isNew: number;
}

/** A blood weapon shown from its table row alone. */
export interface ShownBloodEquip extends BloodEquipKind {
  id?: undefined;
  /** The values of the three qualities, joined by ",". */
  attrValueRange: string;
  /** 1 offered for a wish slot of the summon, 2 standing in one. */
  viewType?: number;
}

/** One blood weapon; only an owned one has an `id`. */
export type BloodEquipData = OwnedBloodEquip | ShownBloodEquip;
