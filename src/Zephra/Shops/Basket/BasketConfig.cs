namespace Zephra.Shops;

/// <summary>Which basket a shop fills.</summary>
public sealed class BasketConfig : ConfigAsset
{
    public string BasketId { get; set; } = "";
}
