import { escaped, page } from '../../server/page';
import { type Ask, route } from '../../server/route';
import type { Listing, Project } from '../../world/records';
import { priced, unitsOnOffer } from '../listings/listings';

/** The handler of a button that posts a message to the app, on a phone or in a browser's frame. */
const posts = (message: string) =>
  escaped(
    `(window.ReactNativeWebView ?? parent).postMessage(${JSON.stringify(message)}, ...(window.ReactNativeWebView ? [] : ['*']));return false`,
  );

const PROMPT_STYLE = `
*{box-sizing:border-box;margin:0}
body{font:400 15px/1.7 Jost,'Noto Kufi Arabic',sans-serif;color:#5B6078;padding:8px 20px;display:grid;gap:12px;text-align:center}
h1{font-size:19px;font-weight:600;color:#161A33}
button{font:inherit;font-weight:600;border:0;border-radius:12px;min-height:48px;color:#3A3FC4;background:#EEEFFC}
.main{color:#fff;background:#3A3FC4}
.close{justify-self:end;width:44px;min-height:44px;font-size:22px;color:#5B6078;background:none}`;

/** What the requirement form shows to somebody who is about to leave it. */
export const leavePrompt = (say: Ask['say']) => ({
  head_rawHtml: `<style>${PROMPT_STYLE}</style>`,
  rawHtml: [
    `<button class="close" aria-label="${say('Close', 'إغلاق')}" onclick="${posts('prompt_close')}">×</button>`,
    `<h1>${say('You are almost there', 'بقيت خطوة واحدة')}</h1>`,
    `<p>${say('Finish your request, and agents in your districts will bring you homes that fit.', 'بعد إكمال طلبك، يعرض عليك وسطاء الأحياء المطلوبة عقارات تناسبك.')}</p>`,
    `<button class="main" onclick="${posts('complete_requirement')}">${say('Complete my request', 'إكمال الطلب')}</button>`,
    `<button onclick="${posts('skip')}">${say('Skip', 'تخطي')}</button>`,
  ].join(''),
});

const SHOWN = 6;

const priceOf = (offer: Listing | Project, say: Ask['say']) => {
  const isProject = offer.type === 'project';
  const least = isProject ? Math.min(...priced(unitsOnOffer(offer)).map(({ price }) => price)) : offer.price;
  const amount = least.toLocaleString('en');
  const price = `${amount} ${say('SAR', 'ر.س')}`;
  if (isProject) return say(`From ${price}`, `من ${price}`);
  return offer.purpose === 'rent' ? say(`${price} a year`, `${price} سنويًا`) : price;
};

/** A broker's own page on the web site: its listings can be opened and saved in the app. */
export const microsite = [
  route('GET', '/web/:language/broker-microsite/:id', ({ params, state: { world } }, reply) => {
    const language = params.language === 'en' ? 'en' : 'ar';
    const say = (en: string, ar: string) => (language === 'en' ? en : ar);
    const broker = world.advertisers.find(({ id }) => String(id) === params.id);
    if (!broker) return reply.callNotFound();
    const cards = [...world.listings, ...world.projects]
      .filter(
        offer => offer.advertiser === broker && (offer.type === 'project' || offer.status === 'available'),
      )
      .slice(0, SHOWN)
      .map(offer => {
        const { id, type, title, district, media } = offer;
        const button = (ctaType: string, text: string, look: string) => {
          const message = { ctaType, property_ID: id, property_entity: type === 'project' ? type : '' };
          return `<a href="#" class="${look}" style="min-height:40px" onclick="${posts(JSON.stringify(message))}">${text}</a>`;
        };
        const place = `${district.name[language]}${say(', ', '، ')}${district.city.name[language]}`;
        return `<section id="listing-${id}" style="overflow:hidden;padding:0">
<img alt="" src="/files/properties/${id}/images/${media.images[0]}/width=900,height=480" style="display:block;width:100%;aspect-ratio:15/8;background:#E6E7F0">
<div style="padding:12px 16px 16px"><b style="font-size:18px">${priceOf(offer, say)}</b>
<h2>${escaped(title[language])}</h2><p>${escaped(place)}</p>
<div style="display:flex;gap:8px;margin-top:12px">${button('cardClick', say('View', 'عرض'), 'soft')}${button('savedPropertyCTA', say('Save', 'حفظ'), 'plain')}</div></div></section>`;
      });
    return page(reply, language, (broker.company ?? broker.name)[language], ...cards);
  }),
];
