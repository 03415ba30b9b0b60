type Written<Base> = { -readonly [Name in keyof Base]: Base[Name] } & Record<string, any>;

/** A deep copy of a list or record. Other objects in it, such as functions, are not copied. */
export function deepCloneObj<Value extends object>(value: Value): Value {
  if (typeof value !== "object" || value === null) throw new Error("error type");
  return copyDataHandler(value);
}

/** The same, but other values are returned unchanged. */
export function copyDataHandler<Value>(value: Value): Value {
  if (typeof value !== "object" || value === null) return value;
  const copy = Object.setPrototypeOf(Array.isArray(value) ? [] : {}, Object.getPrototypeOf(value));
  for (const [name, field] of Object.entries(value)) copy[name] = copyDataHandler(field);
  return copy;
}

/**
 * A record that inherits the fields of another one. Writing changes only the new record. Useful to add a state to a
 * table's row.
 */
export function createProxy<Base extends object>(base: Base): Written<Base> {
  return Object.create(base);
}

export function getProxyObject<Base extends object>(
  base: Base,
  names: readonly string[],
  values: readonly unknown[],
): Written<Base> {
  return Object.assign(
    createProxy(base),
    Object.fromEntries(names.map((name, index) => [name, values[index]])),
  );
}

/** Whether a value exists and is not an empty text or list. */
export function hasData(value: unknown): boolean {
  return value !== undefined && value !== null && (value as { length?: number }).length !== 0;
}

export function ObjectIsNull(record: object): boolean {
  return objectLen(record) === 0;
}

/** The number of a record's own fields. */
export function objectLen(record: object): number {
  return Object.keys(record).length;
}

export { objectLen as getLuaTableLength };

/** The number of fields, including inherited ones. */
export function getObjectLength(record: object): number {
  const names = [];
  for (const name in record) names.push(name);
  return names.length;
}
