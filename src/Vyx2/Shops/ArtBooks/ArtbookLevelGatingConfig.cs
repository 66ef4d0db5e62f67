namespace Vyx2.Shops;

public sealed class ArtbookLevelGatingConfig : ConfigAsset
{
    private const int LowestLevel = 3;

    /// <summary>The level from which they can be used.</summary>
    public int Shapes { get; set => field = Math.Max(value, LowestLevel); } = 6;
}
