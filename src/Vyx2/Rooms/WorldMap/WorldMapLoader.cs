namespace Vyx2.Rooms;

public static class WorldMapLoader
{
    private static readonly StaticState<WorldMapConfig?> Current = new(() => null);

    /// <summary>Null until the map has been loaded.</summary>
    public static WorldMapConfig? Config
    {
        get => Current.Value;
        set => Current.Value = value;
    }
}
