namespace Zephra.Core;

/// <summary>Determines the kind of device. Layouts and templates may have variants for it.</summary>
public static class VariantHelper
{
    private const float LargestPhoneInches = 6.6f;
    private const float NarrowestPhoneRatio = 2f;

    public static bool IsDesktop => Platform.OSName.EndsWith("-desktop", StringComparison.Ordinal);

    public static bool IsTablet => Platform.OSName == "android"
        && Managers.DeviceStateManager.GetScreenDiagonalInches() > LargestPhoneInches
        && (float)Math.Max(App.Screen.Width, App.Screen.Height) / Math.Min(App.Screen.Width, App.Screen.Height) < NarrowestPhoneRatio;

    public static bool IsPhone => !IsDesktop && !IsTablet;

    /// <summary>The ending of the names of variants for this device.</summary>
    public static string GetVariantPostFix() =>
        IsDesktop ? "_desktop" : $"_{(IsTablet ? "tablet" : "phone")}_{(Managers.DeviceStateManager.IsLandscape() ? "landscape" : "portrait")}";
}
