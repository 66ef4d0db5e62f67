namespace Zephra.Avatars;

/// <summary>The colours that the player has picked last.</summary>
public static class TargetColors
{
    private static readonly StaticState<IReadOnlyList<Color>> Current = new(() => []);

    public static IReadOnlyList<Color> Value
    {
        get => Current.Value;
        set => Current.Value = value;
    }
}
