/*
 * Renders a player's chat line with its author and one of two bubbles, one for the viewer's own
 * lines and one for those of others. SetupComponents finds the parts, and RenderModel fills them
 * and picks the bubble. GetHeight and SerializeChat work on that bubble, so they match the model
 * only after RenderModel has run.
 */
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

public sealed class ChatFeedUserMessageRenderer : ChatFeedBaseRenderer
{
    public const string Layout = "chat_feed_user_message_renderer";

    private const float Gap = 5f;

    private const string Bubble = "eb247f37-214f-4b03-abfb-31c6292127e9";
    private const string OwnBubble = "5de3ce10-acb8-4d35-934c-b18e3c297a6f";
    private const string Words = "a7ede803-7e38-45fd-a58d-247226af3acb";
    private const string AuthorButton = "556243b2-40ba-464d-b422-049323571b5d";
    private const string WhyFilteredButton = "0002e048-abdb-42f9-aee1-a330887808a8";

    private MessengerUserDataDisplayer? author;
    private FilteredBubble words = null!;
    private TextBubbleUI otherText = null!;
    private TextBubbleUI ownText = null!;
    /// <summary>
    /// Either ownText or otherText. It starts as ownText, so GetHeight has a bubble to measure
    /// before the first render.
    /// </summary>
    private TextBubbleUI currentText = null!;
    private TextUI userName = null!;
    private ContainerUI userNameContainer = null!;

    public override string GetResourceId() => Layout;

    public override void RenderModel()
    {
        if (Model is not ChatFeedUserMessage line)
            return;

        author!.Show(line.Profile);
        // A line without a profile counts as somebody else's, even if the viewer has no profile id
        // either.
        var isOwn = line.Profile is { } speaker && speaker.Id == DataModels.Get<UserSession>().Profile?.Id;
        currentText = isOwn ? ownText : otherText;
        ownText.Visible = isOwn;
        otherText.Visible = !isOwn;
        if (Managers.RelationshipManager.IsBlockedBySelf(line.Profile?.Id))
        {
            words.Show(currentText, "", null);
            // The key is set last, so that nothing Show writes can replace the notice.
            currentText.SetLocalizeKey("ZEP_MESSAGE_FROM_BLOCKED_USER");
        }
        else
        {
            words.Show(currentText, line.Message, line.FilteringInfo);
        }
    }

    public override float GetHeight(float maxWidth)
    {
        // Widths resolve from the outside in: the row gives the container's width, and that gives
        // the bubble's.
        var width = currentText.RectTransform.GetWidthBasedOnParentSize(userNameContainer.RectTransform.GetWidthBasedOnParentSize(maxWidth));
        // The taller side decides. With an author part of 40, a name of 16 and a bubble of 30, the
        // row is max(40, 46) + 5 = 51 high.
        return MathF.Max(author!.Height, userName.Text.GetPreferredSize(userName.RectTransform.Width, 0f).Y + currentText.GetHeight(width)) + Gap;
    }

    public string SerializeChat() => $"{author?.Name},{currentText.Text.GetText()}";

    public override void Reset()
    {
        author?.Release();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        otherText = Part<TextBubbleUI>(Bubble);
        currentText = ownText = Part<TextBubbleUI>(OwnBubble);
        userName = Part<TextUI>(AuthorName);
        userNameContainer = Part<ContainerUI>(Words);
        author = new MessengerUserDataDisplayer(
            Part<AvatarSnapshotUI>(Face),
            new PlayerName(userName, GetComponentByName<TextUI>("user_name_vip")),
            GetComponentById<ImageUI>(MemberBadge),
            GetComponentById<ButtonUI>(AuthorButton));
        // The profile is passed as a function because the author changes with each model that the
        // row shows.
        words = new FilteredBubble(Part<ButtonUI>(WhyFilteredButton), Direction.Right, () => author.Profile);
    }
}
