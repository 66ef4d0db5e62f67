using System.Numerics;
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The row of a message. The player's own messages are on the right side, all others on the left.</summary>
public abstract class MessengerMessageInstanceItemRenderer : ItemListRendererBase
{
    private MessengerBaseMessageDisplayer? activeDisplayer;

    protected TextUI? TimeStampText { get; set; }

    protected MessengerBaseMessageDisplayer? RightDisplayer { get; set; }

    protected MessengerBaseMessageDisplayer? LeftDisplayer { get; set; }

    /// <summary>Must not wait for the author's profile, because the list measures the row right after this call.</summary>
    public override void RenderModel()
    {
        if (Model is not MessengerMessage message)
            return;

        TimeStampText?.SetText(message.Timestamp.ToUniversalTime().ToDaysAgoString());
        TimeStampText?.Visible = false;

        var isOwn = message.RelatedProfileId is { } id && id == DataModels.Get<UserSession>().Profile?.Id;
        (activeDisplayer, var other) = isOwn ? (RightDisplayer, LeftDisplayer) : (LeftDisplayer, RightDisplayer);
        other?.Hide();
        activeDisplayer?.IsSingleEmoji = message is MessengerUserMessageV2 { Message: var text } && EmojiSymbolTranslator.Instance.HasSingleEmoji(text);
        activeDisplayer?.Show(message);
    }

    public float GetHeight(float maxWidth) => activeDisplayer?.GetHeight(maxWidth) ?? 0f;

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => RectTransform.SizeDelta = new Vector2(panel.Width, GetHeight(panel.Width));

    public string? SerializeChat() => activeDisplayer?.SerializeChat();

    public override void Reset()
    {
        activeDisplayer?.Destroy();
        base.Reset();
    }

    protected PlayerName NameIn(string plainId, string memberName) => new(Part<TextUI>(plainId), GetComponentByName<TextUI>(memberName));
}
