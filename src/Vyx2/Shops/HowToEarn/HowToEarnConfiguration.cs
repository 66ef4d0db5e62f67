namespace Vyx2.Shops;

/// <summary>The rows of each tab in <see cref="HowToEarnPopup"/>, in their order.</summary>
public sealed class HowToEarnConfiguration : ConfigAsset
{
    public List<HowToEarnItem> GlintCoinItems { get; set; } = [];

    public List<HowToEarnItem> FameItems { get; set; } = [];

    public List<HowToEarnItem> DiamondItems { get; set; } = [];
}
