/*
 * Fills a page's body with a picture, a title and one button when there is nothing to list; the
 * caller supplies the words and the action.
 */
import { files } from '#/components/assets/files';
import { OutcomePage } from '#/components/pages/OutcomePage';

type Props = { title: string; buttonText: string; onButtonPress: () => void };

export const PPEmptyView = ({ title, buttonText, onButtonPress }: Props) => (
  <OutcomePage
    frame="body"
    tone="empty"
    picture={files.post}
    title={title}
    buttons={[{ text: buttonText, onPress: onButtonPress }]}
  />
);
