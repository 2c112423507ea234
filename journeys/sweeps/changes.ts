import { readdirSync, readFileSync } from 'node:fs';

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter(path => /\.tsx?$/.test(path) && !/\.test\.|^testing/.test(path))
  .map(path => [path, readFileSync(`src/${path}`, 'utf8')] as const);

/** The endpoints' addresses by name. */
const addresses = new Map(
  sources
    .filter(([path]) => path.startsWith('services/endpoints/'))
    .flatMap(([, text]) => [...text.matchAll(/^export const (\w+) =\s+'(.+)'/gm)])
    .map(([, name, address]) => [name, address]),
);

/** A text as far as the bracket that closes its first one. */
function inBrackets(text: string) {
  let depth = 1;
  const end = [...text].findIndex(sign => {
    depth += Number(sign === '(') - Number(sign === ')');
    return depth === 0;
  });
  return text.slice(0, end);
}

/**
 * Where each request goes by which the app changes something: its address, or the file that sends it to an address from a
 * variable.
 */
export const changes = new Set(
  sources.flatMap(([path, text]) =>
    [...text.matchAll(/[aA]pi\.(get|post|put|patch)\b([^(;]*\()?/g)].flatMap(
      ({ 0: call, 1: method, 2: opened, index }) => {
        const given = opened ? inBrackets(text.slice(index + call.length)) : '';
        if (method === 'get' && !/\bonce\b/.test(given)) return [];
        const named = [...given.matchAll(/\w+/g)].flatMap(([name]) => addresses.get(name) ?? []);
        return named.length ? named : [path];
      },
    ),
  ),
);
