import { type ReactNode, useRef } from 'react';
import { Press } from '#/components/buttons/Press';
import { type Sample, say } from '#/components/samples';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { PopupHowItWorks, ReasonChoice, SmartFillQuestion } from './PopupHowItWorks';

function Popup({ title, body }: { title: string; body?: (close: () => void) => ReactNode }) {
  const sheet = useRef<SheetHandle>(null);
  return (
    <>
      <Press look="soft" text={title} onPress={() => sheet.current?.open()} />
      <PopupHowItWorks ref={sheet} headerText={title}>
        {body?.(() => sheet.current?.close())}
      </PopupHowItWorks>
    </>
  );
}

const REASONS = [
  { id: 1, name: say('لم يصلني رد', 'No reply') },
  { id: 2, name: say('العروض غير مناسبة', 'Unsuitable offers') },
];

export const samples: Sample[] = Object.entries({
  PopupHowItWorks: <Popup title={say('كيف تعمل الخدمة', 'How it works')} />,
  'PopupHowItWorks: smart fill': (
    <Popup
      title={say('تحديث النموذج؟', 'Update the form?')}
      body={close => <SmartFillQuestion onCancel={close} onUpdate={close} />}
    />
  ),
  'PopupHowItWorks: reasons': (
    <Popup
      title={say('ما السبب؟', 'What is the reason?')}
      body={close => <ReasonChoice requestReason={REASONS} onSubmit={close} />}
    />
  ),
}).map(([name, element]) => ({ name, element }));
