namespace Zephra.Core;

/// <summary>The kind of machine that layouts and templates may have a variant for.</summary>
public static class VariantHelper
{
    private const float LargestPhoneInches = 6.6f;
    private const float NarrowestPhoneRatio = 2f;

    public static bool IsDesktop => Platform.OSName.EndsWith("-desktop", StringComparison.Ordinal);

    public static bool IsTablet => Platform.OSName == "android"
        && Managers.DeviceStateManager.GetScreenDiagonalInches() > LargestPhoneInches
        && (float)Math.Max(App.Screen.Width, App.Screen.Height) / Math.Min(App.Screen.Width, App.Screen.Height) < NarrowestPhoneRatio;

    public static bool IsPhone => !IsDesktop && !IsTablet;

    /// <summary>What the name of a variant for this machine ends with.</summary>
    public static string GetVariantPostFix() =>
        IsDesktop ? "_desktop" : $"_{(IsTablet ? "tablet" : "phone")}_{(Managers.DeviceStateManager.IsLandscape() ? "landscape" : "portrait")}";
}
