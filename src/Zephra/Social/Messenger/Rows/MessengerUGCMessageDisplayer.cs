/*
 * Draws a shared creation from the link in the message's text. Without a link, the preview is
 * cleared, so that a reused row does not keep the former creation. The background alone sets the
 * height, whatever the width.
 */
using Zephra.Creations;
using Zephra.UI;

namespace Zephra.Social;

public sealed class MessengerUGCMessageDisplayer(ContainerUI container, MessengerUserDataDisplayer author, ImageUI background, ContentSnapshotUI content)
    : MessengerBaseMessageDisplayer(container, author)
{
    public override void Show(MessengerMessage message)
    {
        base.Show(message);
        if (CreationLink.Parse(message.GetMessageContent()) is { } link)
        {
            content.Show(link.Id);
            return;
        }

        content.Clean();
        Report.Error("Trying to show UGC without an ID in the messenger");
    }

    public override float GetHeight(float maxWidth) => background.RectTransform.Height;
}
