namespace Vyx2.Rewards;

/// <summary>The look of a gift in a room and in its popup. If a key is empty, the default picture stays.</summary>
[Authored]
public sealed class PopupData
{
    public string GiftBoxSprite { get; set; } = "";

    public string GiftLidSprite { get; set; } = "";

    public string GiftLabelSprite { get; set; } = "";

    public string BackgroundSprite { get; set; } = "";

    public Color BackgroundColor { get; set; } = Color.White;

    /// <summary>The text key of the headline above the items that were in the gift.</summary>
    public string TitleLocalKey { get; set; } = "";
}
