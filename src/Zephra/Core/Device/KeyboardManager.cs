namespace Zephra.Core;

/// <summary>The keyboard that covers a part of the screen on machines without a real one.</summary>
public static class KeyboardManager
{
    private static readonly StaticState<float> Height = new(() => 0f);

    public static bool Visible => Height.Value > 0f;

    /// <summary>In pixels.</summary>
    public static float GetHeight() => Height.Value;

    /// <summary>Told by a machine that has such a keyboard.</summary>
    public static void Report(float height) => Height.Value = height;
}
