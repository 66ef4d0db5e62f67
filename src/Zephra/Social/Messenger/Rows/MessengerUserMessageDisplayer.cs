/*
 * Draws a written message in one of two bubbles. IsSingleEmoji selects the bubble for drawing,
 * measuring and serializing, so it must be set before Show.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class MessengerUserMessageDisplayer(
    ContainerUI container, MessengerUserDataDisplayer author, ContainerUI textBubbleContainer, TextBubbleUI textBubble, TextBubbleUI singleEmojiTextBubble, ButtonUI bubbleButton)
    : MessengerBaseMessageDisplayer(container, author)
{
    private FilteredBubble? words;

    public override void Show(MessengerMessage message)
    {
        base.Show(message);
        textBubbleContainer.Visible = !IsSingleEmoji;
        singleEmojiTextBubble.Visible = IsSingleEmoji;
        // The profile is passed as a function because the author may still be loading at this
        // point.
        words ??= new FilteredBubble(bubbleButton, Direction.Left, () => Author.Profile);
        words.Show(Bubble, message.GetMessageContent(), IsSingleEmoji ? null : message.FilteringInfo);
    }

    public override float GetHeight(float maxWidth)
    {
        // The width is narrowed twice, to the container's and then to the bubble's. A bubble 40
        // high beside a picture 60 high gives a row of 60.
        var width = Bubble.RectTransform.GetWidthBasedOnParentSize(textBubbleContainer.RectTransform.GetWidthBasedOnParentSize(maxWidth));
        return MathF.Max(Author.Height, Bubble.GetHeight(width));
    }

    public override string SerializeChat() => $"{base.SerializeChat()},{Bubble.Text.GetText()}";

    private TextBubbleUI Bubble => IsSingleEmoji ? singleEmojiTextBubble : textBubble;
}
