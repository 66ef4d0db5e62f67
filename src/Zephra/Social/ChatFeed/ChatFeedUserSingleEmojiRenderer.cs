/*
 * Fills a row with the author's details and the emoji, which is set as ordinary text.
 * SetupComponents builds the author display, RenderModel fills it, and Reset releases it.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows a message of a single emoji in large size and without a bubble. A chat uses it only if its renderer factory chooses it.</summary>
public sealed class ChatFeedUserSingleEmojiRenderer : ChatFeedBaseRenderer
{
    private const float Gap = 18f;

    private const string Words = "6e95bf62-bac1-4a93-82c0-ec50634b213b";
    private const string Emoji = "0a789850-3a25-4310-87ce-7b011d16caa2";
    private const string AuthorButton = "d402df89-ff81-48ce-9074-30a8c0f2db21";

    private MessengerUserDataDisplayer? author;

    public override string GetResourceId() => "chat_feed_user_single_emoji_renderer";

    /// <summary>
    /// The height comes from a part of the layout, not from the message or maxWidth: a part 60 high
    /// gives a row of 78.
    /// </summary>
    public override float GetHeight(float maxWidth) => Part(Words).RectTransform.Height + Gap;

    public override void RenderModel()
    {
        // An ordinary user message is ignored too, and the row then keeps what it showed before.
        if (Model is not ChatFeedUserSingleEmojiMessage line)
            return;

        author!.Show(line.Profile);
        GetComponentById<TextUI>(Emoji)?.SetText(line.Message);
    }

    public override void Reset()
    {
        author?.Release();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // PlayerName gets null where the row for user messages passes its "user_name_vip" text.
        author = new MessengerUserDataDisplayer(
            Part<AvatarSnapshotUI>(Face),
            new PlayerName(GetComponentById<TextUI>(AuthorName), null),
            GetComponentById<ImageUI>(MemberBadge),
            GetComponentById<ButtonUI>(AuthorButton));
    }
}
