import { useRef } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { NewHeader } from '#/components/headers/NewHeader';
import { Menu } from '#/components/lists/Menu';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { strings } from '#/services/texts';
import { looks } from '../looks';

/** The details page's header. It has a menu only while the requirement can be closed. */
export function DetailsHeader({ onCloseRequest }: { onCloseRequest?: () => void }) {
  const menu = useRef<SheetHandle>(null);
  const label = strings('MyRequirementDetails.menu');
  return (
    <>
      <NewHeader
        handleBackNav
        title={strings('MyRequirementDetails.title')}
        end={
          onCloseRequest && (
            <RoundButton
              source={ICONOGRAPHY.THREE_DOTS}
              iconSize={14}
              label={label}
              onPress={() => menu.current?.open()}
            />
          )
        }
      />
      <Sheet ref={menu} title={label}>
        <PageBody style={looks.sheet}>
          <Menu
            rows={[
              {
                id: 'close',
                icon: ICONOGRAPHY.BLOCK,
                title: strings('MyRequirementDetails.closeRequest'),
                isDanger: true,
                onPress() {
                  menu.current?.close();
                  onCloseRequest?.();
                },
              },
            ]}
          />
        </PageBody>
      </Sheet>
    </>
  );
}
