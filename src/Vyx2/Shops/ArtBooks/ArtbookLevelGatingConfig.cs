namespace Vyx2.Shops;

public sealed class ArtbookLevelGatingConfig : ConfigAsset
{
    private const int LowestLevel = 3;

    /// <summary>The level from which shapes can be used. If none is set here, the general level gates decide.</summary>
    public int Shapes
    {
        get => field > 0 ? field : ConfigProvider.Instance.LevelGates.Shapes;
        set => field = Math.Max(value, LowestLevel);
    }
}
