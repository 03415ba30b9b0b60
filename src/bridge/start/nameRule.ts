const letter = "a-zA-Z0-9\\u4E00-\\u9FA5";
const proper = new RegExp(`^[${letter}][${letter}_.-]*$`);
const doubled = /__|--|\.\./;

/** Whether a name breaks the rule for names: letters, digits and Chinese signs, with single marks between them. */
export function checkNameStr(name: string): boolean {
  return !proper.test(name) || doubled.test(name);
}
