import AxeBuilder from '@axe-core/playwright';
import type { Locator, Page } from '@playwright/test';
import { translationGetters } from '../../src/services/texts/inForce';
import { settled } from '../support/test';

const TEXT_GROUPS = Object.keys(translationGetters.en).join('|');
/** A text's key, an unfilled marker, a constant's name or a value that was never there. */
const RAW = new RegExp(
  `(?<![\\w./@])(${TEXT_GROUPS})\\.[a-zA-Z_]\\w+|\\{\\w+\\}|\\b(COUNT|AMOUNT|SIZE|TITLE|[A-Z]{2,}_[A-Z_]+)\\b|undefined|NaN|\\bnull\\b|\\[object |Invalid Date`,
);

/** Texts and labels of the front page that were not meant for people. */
export async function rawTexts(page: Page) {
  const texts = await page.evaluate(() =>
    [...document.querySelectorAll('#root *, [aria-modal] *')]
      .filter(element => !element.closest('[aria-hidden=true], style'))
      .flatMap(element => [
        ...[...element.childNodes].map(node => (node instanceof Text ? node.data : '')),
        ...['aria-label', 'placeholder', 'alt', 'value'].map(name => element.getAttribute(name) ?? ''),
      ]),
  );
  return texts.filter(text => RAW.test(text));
}

/** Texts, controls and pictures that reach over the screen's side, unless their row scrolls sideways. */
export const tooWide = (page: Page) =>
  page.evaluate(() => {
    const scrolls = (box: Element | null): boolean =>
      box !== null && (/auto|scroll/.test(getComputedStyle(box).overflowX) || scrolls(box.parentElement));
    const isContent = (element: Element) =>
      element.matches('[role], button, a, input, textarea, img, iframe') ||
      [...element.childNodes].some(node => node instanceof Text && node.data.trim());
    return [...document.body.querySelectorAll('*')]
      .filter(element => isContent(element) && !element.closest('[aria-hidden=true]'))
      .flatMap(element => {
        const { left, right, width } = element.getBoundingClientRect();
        const isOutside = width > 0 && (left < -1 || right > document.documentElement.clientWidth + 1);
        if (!isOutside || scrolls(element.parentElement)) return [];
        const name = element.ariaLabel ?? element.textContent?.slice(0, 40);
        return `<${element.localName}> "${name}" from ${Math.round(left)} to ${Math.round(right)}`;
      });
  });

/** A tap on a small map opens it, as the button on it does. */
const NEEDS_NO_KEY = '[data-testid=mapPreview]';

/**
 * What answers a click but not the keyboard: Tab finds neither it nor anything in it, or Enter doesn't click it. Undefined
 * where nothing answers a click, because no page is like that.
 */
export async function deafToKeys(page: Page) {
  await settled(page);
  return page.evaluate(needsNoKey => {
    const answersClicks = (element: Element) =>
      Object.entries(element).some(([name, props]) => name.startsWith('__reactProps$') && props.onClick);
    const inUse = [...document.querySelectorAll<HTMLElement>('body *')].filter(
      element =>
        answersClicks(element) &&
        element.checkVisibility() &&
        !element.closest(`[inert], [aria-hidden=true], [aria-disabled=true], ${needsNoKey}`),
    );
    let clicked: EventTarget | null = null;
    const take = (event: Event) => {
      clicked = event.target;
      event.stopImmediatePropagation();
    };
    const answersEnter = (element: HTMLElement) => {
      // The browser sees to these itself.
      if (element.matches('button, input, textarea')) return true;
      element.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true }));
      return clicked === element;
    };
    window.addEventListener('click', take, true);
    const deaf = inUse.filter(element =>
      element.tabIndex < 0
        ? !element.querySelector('button, input, textarea, [tabindex="0"]')
        : !answersEnter(element),
    );
    window.removeEventListener('click', take, true);
    return inUse.length ? deaf.map(({ outerHTML }) => outerHTML.slice(0, 300)) : undefined;
  }, NEEDS_NO_KEY);
}

/** axe-core joins an element's lines without a space, so it misses a field's label and value in "Price, 0". */
async function namesEveryLine(element: Locator) {
  const name = (await element.getAttribute('aria-label')) ?? '';
  const lines = (await element.innerText()).split('\n').filter(Boolean);
  return lines.length > 1 && lines.every(line => name.split(', ').includes(line));
}

/** What axe-core rates serious or critical. Pages inside frames are not the app's own. */
export async function accessibilityFaults(page: Page) {
  // A banner that fades out during the check has too little contrast.
  await page.getByTestId('passingBanner').first().waitFor({ state: 'detached' });
  const { violations } = await new AxeBuilder({ page })
    .setLegacyMode()
    .options({
      iframes: false,
      resultTypes: ['violations'],
      rules: { 'label-content-name-mismatch': { enabled: true } },
    })
    .analyze();
  const mismatch = violations.find(({ id }) => id === 'label-content-name-mismatch');
  if (mismatch) {
    const isNamed = await Promise.all(
      mismatch.nodes.map(({ target }) => namesEveryLine(page.locator(target.join()))),
    );
    mismatch.nodes = mismatch.nodes.filter((_, at) => !isNamed[at]);
  }
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(
        ({ html, failureSummary }) =>
          `${id}: ${html.replace(/ (class|style)="[^"]*"/g, '')} ${failureSummary}`,
      ),
    );
}

/** Endless animations that run far above or below the screen. */
export const endlessOutOfView = (page: Page) =>
  page.evaluate(() =>
    document.getAnimations().flatMap(({ playState, effect }) => {
      const { target } = effect as KeyframeEffect;
      if (playState !== 'running' || effect?.getTiming().iterations !== Infinity || !target) return [];
      const { top, bottom } = target.getBoundingClientRect();
      const isNear = bottom > -200 && top < innerHeight + 200;
      return isNear || target.closest('[inert]')
        ? []
        : [`at ${Math.round(top)}: ${target.outerHTML.slice(0, 200)}`];
    }),
  );

/** Seconds of life in which a covered page may do nothing. */
const WATCHED_MS = 1500;
/** A timer that looks for news now and then draws a frame or two; an animation all of them. */
const FEW_FRAMES = 10;

/** What moves, changes or asks for frames beneath the page in front. */
export const workBeneath = (page: Page) =>
  page.evaluate(
    async ([watched, few]) => {
      const found = new Set<string>();
      const beneath = (node: Node) =>
        (node instanceof Element ? node : node.parentElement)?.closest('[inert]');
      const watcher = new MutationObserver(changes => {
        // What was loading may still come to its end.
        for (const { target, attributeName } of changes)
          if (attributeName !== 'aria-busy' && beneath(target))
            found.add(`changes: ${target.textContent?.slice(0, 60)}`);
      });
      watcher.observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
      const request = globalThis.requestAnimationFrame;
      let frames = 0;
      globalThis.requestAnimationFrame = then => {
        frames += 1;
        return request(then);
      };
      await new Promise(done => setTimeout(done, watched));
      globalThis.requestAnimationFrame = request;
      watcher.disconnect();
      if (frames > few) found.add(`asks for ${frames} frames`);
      for (const { playState, effect } of document.getAnimations()) {
        const { target } = effect as KeyframeEffect;
        if (playState === 'running' && target && beneath(target))
          found.add(`moves: ${target.outerHTML.slice(0, 200)}`);
      }
      return [...found];
    },
    [WATCHED_MS, FEW_FRAMES] as const,
  );
