namespace Zephra.Shops;

/// <summary>The key of a text or a picture, and what it is for.</summary>
public sealed class ShopResourceIdentifier
{
    public const string TYPE_NAME = "name";
    public const string TYPE_LABEL = "label";
    public const string TYPE_GRAPHICS = "graphics";

    public string? Key { get; init; }

    public string? Type { get; init; }
}
