/** Markup that is already escaped. */
export class Html {
  /**
   * The text is written to the page as it stands, so whatever is wrapped here must be escaped
   * already or be fixed markup.
   */
  constructor(readonly text: string) {}
}

/**
 * Replaces all five characters in one pass, so the "&" of a new reference is not escaped again:
 * "<b>" becomes "&#60;b&#62;". Covering both quotes makes values fit for quoted attributes too.
 */
const escape = (value: string) => value.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);

/**
 * Undefined, null and false write nothing, which lets templates say `condition && html`. Zero is
 * still written as "0". Lists are joined without a separator.
 */
function write(value: unknown): string {
  if (value === undefined || value === null || value === false) return '';
  if (Array.isArray(value)) return value.map(write).join('');
  return value instanceof Html ? value.text : escape(String(value));
}

/** A template tag that escapes every value, unless `html` made it. */
export const html = (parts: TemplateStringsArray, ...values: unknown[]) =>
  new Html(parts.reduce((text, part, index) => text + write(values[index - 1]) + part));

/**
 * Wrapped because browsers do not decode references inside a style element, so an escaped quote or
 * ">" would break the rule it stands in.
 */
const look = new Html(`
  body{margin:0;font:16px/1.5 Roboto,system-ui,sans-serif;color:#333;background:#f6f7f9}
  a{color:#2677c5}
  .globalHeader,.globalFooter{background:#fff;padding:14px 20px;color:#666}
  .globalHeader b{color:#2677c5;font-size:20px}
  main{max-width:720px;margin:0 auto;padding:20px}
  h1,h2{line-height:1.25;font-weight:500} h1{font-size:24px} h2{font-size:18px;margin:28px 0 8px}
  section{background:#fff;border:1px solid #e3e6ea;border-radius:8px;padding:14px 16px;margin:12px 0}
  section h2{margin-top:0}
  ul{padding-left:20px} li{margin:6px 0}
  label{display:block;margin:12px 0 4px;font-weight:500}
  input,select,textarea,.fr-element{box-sizing:border-box;width:100%;padding:10px;border:1px solid #b7bdc5;border-radius:6px;font:inherit;background:#fff}
  .fr-element{min-height:110px}
  button{margin-top:16px;padding:11px 22px;border:0;border-radius:6px;background:#2677c5;color:#fff;font:inherit;font-weight:500}
  .error{color:#c62828}
`);

/**
 * The result is a plain string ready to send. Put into another template, it would be escaped.
 */
export const page = (title: string, content: Html) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width,initial-scale=1" />
        <title>${title} - Ruvo</title>
        <style>
          ${look}
        </style>
      </head>
      <body>
        <header class="globalHeader"><b>Ruvo</b></header>
        <main>
          <h1 class="h1">${title}</h1>
          ${content}
        </main>
        <footer class="globalFooter">Ruvo, the marketplace for good work</footer>
      </body>
    </html>`.text;
