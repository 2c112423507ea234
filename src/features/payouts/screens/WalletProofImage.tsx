import { FileViewer } from '#/features/posting/files/FileViewer';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';

export const WalletProofImage = ({ route }: ScreenProps<'WALLET_PROOF_IMAGE_ROUTE'>) => (
  <FileViewer
    address={route?.params?.image}
    isPdf={route?.params?.isPdf}
    label={strings('EWallet.ibanProof')}
  />
);
