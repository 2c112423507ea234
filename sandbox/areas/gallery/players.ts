import type { FastifyReply } from 'fastify';
import { escaped } from '../../server/page';
import type { Offer } from '../../world/records';

type Language = 'ar' | 'en';

const picturesOf = ({ id }: Offer, names: string[], width: number) =>
  names.map(name => `<img alt="" src="/files/properties/${id}/images/${name}/w=${width}">`);

function darkPage(reply: FastifyReply, language: Language, title: string, style: string, body: string) {
  reply.type('text/html; charset=utf-8');
  return `<!doctype html>
<html lang="${language}"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1">
<title>${escaped(title)}</title>
<style>body{margin:0;background:#161A33}main{position:fixed;inset:0}${style}</style>
${body}</html>`;
}

const SCENE_SECONDS = 4;
const LABELS = { en: ['Pause', 'Full screen'], ar: ['إيقاف مؤقت', 'ملء الشاشة'] };

/** Stands in for the video host's player: the listing's pictures pass by, with pause and full screen. */
export function playerPage(
  reply: FastifyReply,
  language: Language,
  { offer, film }: { offer: Offer; film: string[] },
  isPlaying: boolean,
) {
  const pictures = picturesOf(offer, film, 800);
  const [pause, fullScreen] = LABELS[language];
  const style = `
main{overflow:hidden}
div{display:flex;height:100%;animation:film ${pictures.length * SCENE_SECONDS}s steps(${pictures.length}) infinite}
img{flex:none;width:100%;object-fit:cover;animation:pan ${SCENE_SECONDS}s linear infinite}
@keyframes film{to{translate:-${pictures.length}00%}}
@keyframes pan{from{object-position:50% 0}to{object-position:50% 100%}}
main:has([aria-pressed=true]) *{animation-play-state:paused}
button{position:absolute;bottom:8px;width:44px;height:44px;border:0;border-radius:22px;background:#161A33B3}
svg{width:20px;fill:none;stroke:#fff;stroke-width:2;stroke-linejoin:round;vertical-align:middle}
[aria-pressed=true] .pause,[aria-pressed=false] .play{display:none}`;
  const body = `<main><div>${pictures.join('')}</div>
<button style="left:8px" aria-label="${pause}" aria-pressed="${!isPlaying}" onclick="ariaPressed=ariaPressed==='false'">
<svg viewBox="0 0 24 24"><path class="pause" d="M8 4v16M16 4v16"/><path class="play" d="M7 4v16l13-8z"/></svg></button>
<button style="right:8px" aria-label="${fullScreen}"
 onclick="document.fullscreenElement?document.exitFullscreen():parentNode.requestFullscreen()">
<svg viewBox="0 0 24 24"><path d="M4 9V4h5M15 4h5v5M20 15v5h-5M9 20H4v-5"/></svg></button></main>`;
  return darkPage(reply, language, offer.title[language], style, body);
}

/** Stands in for a 360° tour: the rooms side by side, in a ring that scrolls without end. */
export function tourPage(reply: FastifyReply, language: Language, offer: Offer) {
  const ring = picturesOf(offer, offer.media.images, 1200).join('');
  const style =
    'main{display:flex;overflow:auto hidden;scrollbar-width:none}img{height:100%;aspect-ratio:3/2}';
  const body = `<main tabindex="0">${ring.repeat(3)}</main>
<script>
const view = document.querySelector('main');
view.onscroll = () => {
  const turn = view.scrollWidth / 3;
  if (view.scrollLeft < turn / 2) view.scrollLeft += turn;
  else if (view.scrollLeft > turn * 2) view.scrollLeft -= turn;
};
view.scrollLeft = view.scrollWidth / 3 + (view.firstChild.width - innerWidth) / 2;
</script>`;
  return darkPage(reply, language, offer.title[language], style, body);
}
