using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Surrounds the news at the right edge of the screen, where they appear when the player asks for them.</summary>
public sealed class NewsLayoutRight : UILoadable, IContainerLayout
{
    public const string ID = "news_layout_ingame";

    /// <summary>In a landscape window that is narrower than this, the news end above the chat field, which they would otherwise cover.</summary>
    private const float WidthBesideChat = 1700f;
    private const float Margin = 16f;
    private const float ChatHeight = 110f;

    public string GetContainerGUID() => "d2cecfb5-d94c-4d56-bec3-361b0e149ba7";

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = ID;
    }

    protected override void OnRectChanged()
    {
        base.OnRectChanged();
        if (!IsLoaded() || Transform.Parent is not RectTransform { Size: var room } || room.Y > room.X)
            return;

        var bottom = room.X < WidthBesideChat ? Margin + ChatHeight : Margin;
        if (RectTransform.OffsetMin.Y != bottom)
            RectTransform.OffsetMin = RectTransform.OffsetMin with { Y = bottom };
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        OnRectChanged();
    }
}
