import { palettes, type Palette } from '../src/design/tokens/palette';

const colours = ({ background, surface, border, text, textMuted, primary, onSolid, danger }: Palette) =>
  Object.entries({ background, surface, border, text, textMuted, primary, onSolid, danger })
    .map(([name, colour]) => `--${name}:${colour}`)
    .join(';');

const style = `:root{color-scheme:light dark;${colours(palettes.light)}}
@media(prefers-color-scheme:dark){:root{${colours(palettes.dark)}}}
*{box-sizing:border-box}body{margin:0;min-height:100vh;display:grid;place-items:center;padding:24px 16px;font:16px/1.5 system-ui,sans-serif;color:var(--text);background:var(--background)}
main{width:100%;max-width:26rem;padding:28px 24px;border-radius:20px;background:var(--surface);border:1px solid var(--border)}
h1{margin:0 0 4px;font-size:1.4rem;line-height:1.25}p{margin:0 0 16px;color:var(--textMuted)}b{color:var(--text)}
form{display:grid;gap:10px;margin:0 0 10px}label{display:grid;gap:4px;font-size:.9rem;color:var(--textMuted)}
input{width:100%;padding:12px;font:inherit;color:var(--text);background:var(--background);border:1px solid var(--border);border-radius:12px}
button{width:100%;padding:13px;font:inherit;font-weight:600;color:var(--text);background:transparent;border:1px solid var(--border);border-radius:12px;cursor:pointer}
button.main{color:var(--onSolid);background:var(--primary);border-color:var(--primary)}
ul{margin:0 0 16px;padding:0;list-style:none}li{display:flex;gap:12px;align-items:center;padding:8px 0;border-bottom:1px solid var(--border)}
li span{flex:1}li img{width:44px;height:44px;border-radius:10px}.refused{color:var(--danger)}`;

/** A page that stands in for another service, such as a sign-in dialog or a card gateway. */
export const page = (title: string, ...body: string[]) =>
  new Response(
    `<!doctype html><html lang="es"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>${style}</style><main><h1>${title}</h1>${body.join('')}</main></html>`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );

/** Escapes text for HTML and XML. */
export const escapeMarkup = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
