namespace Zephra.Analytics;

/// <summary>The player's machine; what only phones have stays empty.</summary>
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
