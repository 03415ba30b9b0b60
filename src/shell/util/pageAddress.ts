import { classIfLoaded } from "#declarations/classes.ts";

interface Page {
  location: { search: string };
}

/** A launch option from the operator's bridge. Without a bridge it is a parameter of the page's address. */
export function get_html_url_var(name: string, page: Page | undefined = globalThis.window): any {
  const options = classIfLoaded("platform")?.getOption();
  if (options) return options[name];
  return parametersOf(page).find(([key]) => key === name)?.[1] ?? "";
}

/**
 * A parameter of the page's address; upper and lower case are the same. Its value may have been encoded up to three
 * times. If it is not encoded correctly, it is returned as it is.
 */
export function getUrlData(name: string, page: Page | undefined = globalThis.window): string | null {
  const value = parametersOf(page).find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1];
  if (value === undefined) return null;
  try {
    return decodeURI(decodeURIComponent(decodeURI(value)));
  } catch {
    return value;
  }
}

function parametersOf(page: Page | undefined): [key: string, value: string][] {
  const pieces = page?.location.search.slice(1).split("&") ?? [];
  return pieces
    .filter((piece) => piece.includes("="))
    .map((piece) => {
      const end = piece.indexOf("=");
      return [piece.slice(0, end), piece.slice(end + 1)];
    });
}
