namespace Zephra.Analytics;

/// <summary>Describes the player's device. Values that only phones have stay empty.</summary>
[TypeName("mob_co")]
public sealed class MobileContext : QuillfenBaseContext
{
    public string? OsType { get; set; }

    public string? OsVersion { get; set; }

    public string? DeviceModel { get; set; }

    public string? DeviceManufacturer { get; set; }

    public string? Carrier { get; set; }

    public string? Openidfa { get; set; }

    public string? Appleidfa { get; set; }

    public string? Appleidfv { get; set; }

    public string? Androididfa { get; set; }
}
