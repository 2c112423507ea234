import { AddPropertySVG } from '#/components/assets/drawings';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Picture } from '#/components/pictures/Picture';

type Props = { title: string; buttonText: string; onButtonPress: () => void };

export const PPEmptyView = ({ title, buttonText, onButtonPress }: Props) => (
  <OutcomePage
    frame="block"
    tone="empty"
    picture={<Picture source={AddPropertySVG} mirror="rtl" />}
    title={title}
    buttons={[{ text: buttonText, onPress: onButtonPress }]}
    style={{ marginTop: 32 }}
  />
);
