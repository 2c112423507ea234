import type { DeedFlags, VerificationSection } from '#/domain/posting/sections';
import type { Ask } from '../../server/route';

const UNKNOWN_DEED = '999999999999';
const CLEAR = { isCondtrained: false, isHalt: false, isTestament: false, isPawned: false };

/** The deeds that the registry warns of; all others are clear. */
const WARNINGS: Record<string, DeedFlags | undefined> = {
  '111111111111': { isCondtrained: true },
  '222222222222': { isHalt: true },
  '333333333333': { isTestament: true },
  '444444444444': { isPawned: true },
  '555555555555': { isCondtrained: true, isHalt: true, isTestament: true, isPawned: true },
};

/** The registry's verdict on a title deed, or the text of its refusal. */
export function checkDeed({ body, say }: Ask<VerificationSection>): VerificationSection | string {
  if (body.isSkipped) return {};
  const { idType, idNumber = '' } = body;
  const deedNumber = body.deedNumber ?? '';
  if (!/^\d{10}$/.test(idNumber) || !/^\d{12}$/.test(deedNumber) || deedNumber === UNKNOWN_DEED)
    return say(
      'The registry has no such title deed for this owner.',
      'لا يوجد صك بهذا الرقم مسجّل باسم هذا المالك.',
    );
  return { idType, idNumber, deedNumber, ...CLEAR, ...WARNINGS[deedNumber] };
}
