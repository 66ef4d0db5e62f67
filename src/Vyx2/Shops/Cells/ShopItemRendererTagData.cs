using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The look of one kind of ribbon.</summary>
[Authored]
public sealed class ShopItemRendererTagData
{
    public ShopItemRendererTagType Type { get; init; }

    public string LocalizeKey { get; init; } = "";

    public object[] LocalizeParams { get; init; } = [];

    /// <summary>Null keeps the text style of the template.</summary>
    public TextStyle? TextStyle { get; init; }

    public ImageStyle? BackgroundStyle { get; init; }

    public ImageStyle? IconStyle { get; init; }
}
