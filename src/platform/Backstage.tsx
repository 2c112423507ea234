import { Activity, type ReactNode, useInsertionEffect } from 'react';
import { createPortal } from 'react-dom';
import { whenIdle } from './idle';

/** Nobody sees this document, and its pictures are not fetched. */
const stage = globalThis.document?.implementation.createHTMLDocument().body;

type BackstageProps = {
  children: ReactNode;
  /** Called once all of it has been drawn. */
  onDrawn: () => void;
};

/** Draws something where nobody sees it, bit by bit while there is nothing else to do. Its effects don't run. */
export const Backstage = ({ children, onDrawn }: BackstageProps) =>
  createPortal(
    <Activity mode="hidden">
      {children}
      <End then={onDrawn} />
    </Activity>,
    stage,
  );

function End({ then }: { then: () => void }) {
  // The one kind of effect that runs out of sight.
  useInsertionEffect(() => whenIdle(then));
  return null;
}
