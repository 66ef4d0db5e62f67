/*
 * Offers fixed device modes and keeps the one that is simulated now, which is the desktop until
 * another is set. Code reaches it through the shared Instance.
 */
namespace Zephra.Core;

/// <summary>The device that is simulated while layouts are being written.</summary>
public sealed class DebugModeConfig : ConfigAsset
{
    public static readonly FakeDeviceMode PhoneLandscape = Phone("Phone - Landscape", 1334, 750);
    public static readonly FakeDeviceMode PhonePortrait = Phone("Phone - Portrait", 750, 1334);
    public static readonly FakeDeviceMode TabletLandscape = Tablet("Tablet - Landscape", 1024, 768);
    public static readonly FakeDeviceMode TabletPortrait = Tablet("Tablet - Portrait", 768, 1024);
    public static readonly FakeDeviceMode Desktop = new() { IsDesktop = true, Resolution = new("Free Aspect", 1024, 768) };
    /// <summary>
    /// As width and height are equal, its orientation is landscape.
    /// </summary>
    public static readonly FakeDeviceMode UIReference = new() { IsDesktop = true, Resolution = new("UI Reference", 1000, 1000) };

    private static readonly StaticState<DebugModeConfig?> Current = new(() => null);

    /// <summary>
    /// The first access looks for the shipped file and otherwise creates a configuration with the
    /// defaults. The result is stored in Current, so that a mode set later is still there at the
    /// next access.
    /// </summary>
    public static DebugModeConfig Instance =>
        Current.Value.OrNull() ?? (Current.Value = App.Resources.Find<DebugModeConfig>("config/DebugModeConfig") ?? new DebugModeConfig());

    public FakeDeviceMode FakeDeviceMode { get; set; } = Desktop;

    private static FakeDeviceMode Phone(string name, int width, int height) =>
        new() { IsPhone = true, Resolution = new(name, width, height) };

    private static FakeDeviceMode Tablet(string name, int width, int height) =>
        new() { IsTablet = true, Resolution = new(name, width, height) };
}
