using System.Numerics;
using Engine.Text;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>One line of the chat: who speaks and what he says, the player's own words in another colour.</summary>
public sealed class ChatFeedMessageRenderer : Component, IPooledObject
{
    [Authored]
    private AvatarSnapshot AvatarSnapshot { get; set; } = null!;

    [Authored]
    private TextGraphic UserName { get; set; } = null!;

    [Authored]
    private ZephraTextBubble OtherText { get; set; } = null!;

    [Authored]
    private ZephraTextBubble OwnText { get; set; } = null!;

    public void SetUserMessage(ChatFeedUserMessage message)
    {
        var isOwn = message.Profile is { } speaker && speaker == DataModels.Get<UserSession>().Profile;
        var (shown, hidden) = isOwn ? (OwnText, OtherText) : (OtherText, OwnText);
        hidden.Background.SceneObject.SetActive(false);
        shown.Background.SceneObject.SetActive(true);
        shown.SetText(RichText.Escape(message.Message));
        UserName.Text = RichText.Escape(message.Profile?.Name);
        if (message.Profile is { } profile)
            AvatarSnapshot.Show(profile);
        else
            AvatarSnapshot.Clear();
        RectTransform.SizeDelta = new Vector2(RectTransform.SizeDelta.X, shown.Background.Height - shown.Background.AnchoredPosition.Y);
    }

    void IPooledObject.OnCreated()
    {
    }

    public void OnBeforeDestroy()
    {
    }

    public void OnGet() => SceneObject.SetActive(true);

    public void OnBeforeRelease() => SceneObject.SetActive(false);

    public void SetParent(Transform parent) => Transform.SetParent(parent, keepWorldPlacement: false);
}
