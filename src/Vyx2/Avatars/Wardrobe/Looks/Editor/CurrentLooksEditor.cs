namespace Vyx2.Avatars;

/// <summary>The looks editor of the open wardrobe, for the cells of its shop.</summary>
public static class CurrentLooksEditor
{
    private static readonly StaticState<DressingRoomLooksEditor?> Current = new(() => null);

    public static DressingRoomLooksEditor? Value
    {
        get => Current.Value.OrNull();
        set => Current.Value = value;
    }
}
