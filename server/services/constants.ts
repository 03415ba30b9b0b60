import { common } from "#assets/tables/common.ts";

const values = new Map(common.rows.map(({ id, common }) => [id, common]));

/** A constant of the game's rules, by its id in the table `common`. */
export const constant = <Value = number>(id: number): Value => values.get(id) as Value;
