namespace Vyx2.Rewards;

/// <summary>How a gift looks, in a room and in its popup. A picture without a key stays as it is drawn there.</summary>
[Authored]
public sealed class PopupData
{
    public string GiftBoxSprite { get; set; } = "";

    public string GiftLidSprite { get; set; } = "";

    public string GiftLabelSprite { get; set; } = "";

    public string BackgroundSprite { get; set; } = "";

    public Color BackgroundColor { get; set; } = Color.White;

    /// <summary>The headline over the things that are in it.</summary>
    public string TitleLocalKey { get; set; } = "";
}
