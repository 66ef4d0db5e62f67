/*
 * Shows a message's container and fills in the author without making the caller wait for the
 * profile. The field shown holds the current message, so an answer that arrives after the row was
 * hidden, destroyed or given another message is dropped.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Draws a message on the left or the right side of its row.</summary>
public abstract class MessengerBaseMessageDisplayer(ContainerUI container, MessengerUserDataDisplayer author)
{
    private MessengerMessage? shown;

    public bool IsSingleEmoji { get; set; }

    protected MessengerUserDataDisplayer Author => author;

    public abstract float GetHeight(float maxWidth);

    public virtual void Show(MessengerMessage message)
    {
        container.Visible = true;
        ShowAuthor(shown = message).Detach("A message is shown without its author");
    }

    public void Hide()
    {
        Destroy();
        container.Visible = false;
    }

    public void Destroy()
    {
        shown = null;
        author.Release();
    }

    public virtual string? SerializeChat() => author.Name;

    private async Task ShowAuthor(MessengerMessage message)
    {
        var lookUp = message.GetRelatedProfile(container.Lifetime);
        // A profile that is already there is drawn directly, so the row does not flash the
        // placeholder first.
        if (!lookUp.IsCompletedSuccessfully)
            author.Show(null);

        var profile = await lookUp;
        if (shown == message)
            author.Show(profile);
    }
}
