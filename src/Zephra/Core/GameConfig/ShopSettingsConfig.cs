namespace Zephra.Core;

[Authored]
public sealed class ShopSettingsConfig
{
    /// <summary>The name of the type that creates the managed content of the shops.</summary>
    public string? ContentFactory { get; set; }
}
