namespace Zephra.Shops;

/// <summary>The key of a text or picture, and its purpose.</summary>
public sealed class ShopResourceIdentifier
{
    public const string TYPE_NAME = "name";
    public const string TYPE_LABEL = "label";
    public const string TYPE_GRAPHICS = "graphics";

    public string? Key { get; init; }

    public string? Type { get; init; }
}
