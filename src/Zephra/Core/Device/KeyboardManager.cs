namespace Zephra.Core;

/// <summary>The on-screen keyboard of devices without a real one. It covers a part of the screen.</summary>
public static class KeyboardManager
{
    private static readonly StaticState<float> Height = new(() => 0f);

    public static bool Visible => Height.Value > 0f;

    /// <summary>The height of the keyboard in pixels; 0 while it is hidden.</summary>
    public static float GetHeight() => Height.Value;

    /// <summary>Called by devices with such a keyboard when its height changes.</summary>
    public static void Report(float height) => Height.Value = height;
}
