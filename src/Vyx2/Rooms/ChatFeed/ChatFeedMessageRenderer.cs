/*
 * Draws one line of the chat history in a pooled component that serves many messages in turn.
 * SetUserMessage binds the sender through SetProfile and then lays out the text; OnBeforeRelease
 * drops both again. Name and picture follow the profile's update event, but the text does not:
 * ChatFeedMessageScrollViewElement calls RenderMessage when the sender is blocked or unblocked.
 */
using System.Numerics;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Vyx2.MiniGames;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Shows one chat message and its sender. The player's own messages are on the right, all others on the left.</summary>
public sealed class ChatFeedMessageRenderer : Component, IPooledObject, IMembershipStatusRenderer
{
    private Profile? profile;
    private ChatFeedUserMessage? userMessage;

    [Authored]
    private AvatarSnapshot AvatarSnapshot { get; set; } = null!;

    [Authored]
    private ZephraTextBubble OtherText { get; set; } = null!;

    [Authored]
    private ZephraTextBubble OwnText { get; set; } = null!;

    [Authored]
    private TextGraphic UserName { get; set; } = null!;

    [Authored]
    private TextGraphic UserNameVip { get; set; } = null!;

    [Authored]
    private SceneObject VipBadge { get; set; } = null!;

    [Authored]
    private Button SnapshotButton { get; set; } = null!;

    [Authored]
    private Button SpeechBubbleButton { get; set; } = null!;

    [Authored]
    private RectTransform TooltipPoint { get; set; } = null!;

    public static bool IsProfileBlockedByLocalUser(Profile? profile) => profile?.RelationshipState == RelationshipState.BlockedBySelf;

    public void SetUserMessage(ChatFeedUserMessage message)
    {
        userMessage = message;
        SetProfile(message.Profile);
        // SetProfile returns early without a sender, so the name, picture and badge left from the
        // previous message are reset here.
        if (profile is null)
        {
            RenderProfile();
            RenderVip(new Membership());
        }

        RenderMessage();
    }

    public void RenderMessage()
    {
        if (userMessage is null)
            return;

        // The null check matters: without it, a message without a sender would count as the
        // player's own while Current.Profile is null, since both ids would be null.
        var bubble = ChooseBubble(isOwn: profile is not null && profile.Id == Current.Profile?.Id);
        var isBlocked = IsProfileBlockedByLocalUser(profile);
        // Stays null for a blocked sender and for an empty list of parts, so the marked text and
        // the clickable bubble appear together or not at all.
        var filtered = !isBlocked && userMessage.FilteringInfo is { FilteredParts.Length: > 0 } found ? found : null;
        if (isBlocked)
            bubble.SetLocalizedTextKey("ZEP_MESSAGE_FROM_BLOCKED_USER");
        else if (filtered is not null)
            bubble.SetText(FilteredWords.Mark(userMessage.Message, filtered, bubble.LocalizedText.Text!.Font));
        else
            bubble.SetText(RichText.Escape(userMessage.Message));

        SpeechBubbleButton.SceneObject.SetActive(filtered is not null);
        // One button and one tooltip point serve both bubbles, so they move into the one that is
        // shown.
        SpeechBubbleButton.Transform.SetParent(bubble.Background, keepWorldPlacement: false);
        SpeechBubbleButton.RectTransform.FitToParent();
        TooltipPoint.SetParent(bubble.Background, keepWorldPlacement: false);
        TooltipPoint.AnchoredPosition = Vector2.Zero;
        // Read after the text is set, because the bubble's height can depend on it. A bubble 50
        // high at Y = -20 gives 50 - (-20) = 70, which includes the space above it.
        RectTransform.SetSize(1, bubble.Background.Height - bubble.Background.AnchoredPosition.Y);
    }

    /// <summary>
    /// Shows one of two name labels. RenderProfile writes the name into both, so switching needs no
    /// new text.
    /// </summary>
    public void RenderVip(Membership membership)
    {
        var isMember = membership.IsMember();
        VipBadge.SetActive(isMember);
        UserNameVip.SceneObject.SetActive(isMember);
        UserName.SceneObject.SetActive(!isMember);
    }

    public string GetProfileId() => profile?.Id ?? "";

    void IPooledObject.OnCreated()
    {
        SpeechBubbleButton.Clicked.Add(OnBubbleClicked);
        SnapshotButton.Clicked.Add(OnSnapshotClicked);
    }

    public void OnBeforeDestroy()
    {
        // Releasing drops the profile but leaves the picture, which is therefore cleared
        // separately.
        OnBeforeRelease();
        AvatarSnapshot.Clear();
    }

    public void OnGet() => SceneObject.SetActive(true);

    public void OnBeforeRelease()
    {
        userMessage = null;
        SetProfile(null);
        SceneObject.SetActive(false);
    }

    public void SetParent(Transform parent) => Transform.SetParent(parent, keepWorldPlacement: false);

    /// <summary>
    /// Covers a removal without a release. After a release the profile is already null and this
    /// does nothing.
    /// </summary>
    protected override void OnRemoved() => SetProfile(null);

    /// <summary>
    /// The one place that assigns the profile field, so that registration and subscription match
    /// it. The old profile is detached before the field changes; otherwise this renderer would go
    /// on reacting to a former sender.
    /// </summary>
    private void SetProfile(Profile? speaker)
    {
        if (profile is not null)
        {
            ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
            profile.OnProfileUpdated -= RenderProfile;
        }

        profile = speaker;
        if (profile is null)
            return;

        ProfileStatusRenderController.Instance.RegisterRenderer(this);
        profile.OnProfileUpdated += RenderProfile;
        RenderProfile();
    }

    private void RenderProfile()
    {
        if (profile is null)
            AvatarSnapshot.Clear();
        else
            AvatarSnapshot.Show(profile);
        UserName.Text = UserNameVip.Text = RichText.Escape(profile?.Name);
    }

    private ZephraTextBubble ChooseBubble(bool isOwn)
    {
        var (shown, hidden) = isOwn ? (OwnText, OtherText) : (OtherText, OwnText);
        // The pooled renderer may have shown its previous message on this side.
        hidden.Clear();
        hidden.Background.SceneObject.SetActive(false);
        shown.Background.SceneObject.SetActive(true);

        var side = isOwn ? 1f : 0f;
        var picture = AvatarSnapshot.RectTransform;
        // For the player's own message side is 1, giving (1, 1), the top right corner; for others
        // it is 0, giving (0, 1), the top left.
        picture.AnchorMin = picture.AnchorMax = picture.Pivot = new Vector2(side, 1f);
        picture.AnchoredPosition = Vector2.Zero;
        UserName.Alignment = UserNameVip.Alignment = isOwn ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft;
        return shown;
    }

    private void OnBubbleClicked()
    {
        // The tooltip event carries the sender's profile, so a message without one opens nothing.
        if (userMessage?.FilteringInfo is { } found && profile is not null)
            EventBus.Instance.Publish(new FilteredWordsTooltipOpenEvent(Direction.Right, TooltipPoint, found, profile));
    }

    private void OnSnapshotClicked()
    {
        if (profile is not null && !MiniGameHelper.IsAsking)
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, profile));
    }
}
