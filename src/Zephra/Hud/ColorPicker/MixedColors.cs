namespace Zephra.Hud;

/// <summary>The colours that were mixed in a colour picker, which only members may keep. All others are for everybody, wherever they come from.</summary>
public static class MixedColors
{
    private static readonly StaticState<HashSet<Color>> Kept = new(() => []);
    private static readonly StaticState<Color?> OnTrial = new(() => null);

    public static bool Contains(Color color) => color == OnTrial.Value || Kept.Value.Contains(color);

    /// <summary>Remembers the colour that is just being mixed, in place of the one before.</summary>
    internal static void Try(Color color) => OnTrial.Value = color;

    internal static void EndTrial(bool keeps)
    {
        if (keeps && OnTrial.Value is { } color)
            Kept.Value.Add(color);
        OnTrial.Value = null;
    }
}
