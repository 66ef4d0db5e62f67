/*
 * Describes a simulated device by its kind and resolution, from which its orientation follows.
 */
namespace Zephra.Core;

[Authored]
public sealed record FakeDeviceMode
{
    public bool IsPhone { get; init; }

    public bool IsTablet { get; init; }

    public bool IsDesktop { get; init; }

    public FakeDeviceResolution Resolution { get; init; }

    /// <summary>
    /// 750 by 1334 is portrait; a square counts as landscape.
    /// </summary>
    public ScreenOrientation Orientation =>
        Resolution.Width < Resolution.Height ? ScreenOrientation.Portrait : ScreenOrientation.LandscapeLeft;
}
