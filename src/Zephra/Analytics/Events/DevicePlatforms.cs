namespace Zephra.Analytics;

/// <summary>The kinds of device that the analytics service distinguishes.</summary>
public sealed record DevicePlatforms(string Value)
{
    public static DevicePlatforms Web => new("web");

    public static DevicePlatforms Mobile => new("mob");

    public static DevicePlatforms Desktop => new("pc");

    public static DevicePlatforms ServerSideApp => new("srv");

    public static DevicePlatforms General => new("app");

    public static DevicePlatforms ConnectedTV => new("tv");

    public static DevicePlatforms GameConsole => new("cnsl");

    public static DevicePlatforms InternetOfThings => new("iot");
}
