namespace Vyx2.Shops;

public sealed class ArtbookLevelGatingConfig : ConfigAsset
{
    private const int LowestLevel = 3;

    /// <summary>The level from which they can be used; without one of its own, that of the gate.</summary>
    public int Shapes
    {
        get => field > 0 ? field : ConfigProvider.Instance.LevelGates.Shapes;
        set => field = Math.Max(value, LowestLevel);
    }
}
