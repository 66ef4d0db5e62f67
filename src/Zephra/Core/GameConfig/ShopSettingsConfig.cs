namespace Zephra.Core;

[Authored]
public sealed class ShopSettingsConfig
{
    /// <summary>The type that makes the shops' managed content.</summary>
    public string? ContentFactory { get; set; }
}
