namespace Zephra.Assets;

/// <summary>The country where this machine is, found by its network address.</summary>
public sealed class GeoLocationData
{
    /// <summary>The code of the country, such as "de".</summary>
    public string? Location { get; set; }

    /// <summary>The region or culture of the country that should be preselected for the player.</summary>
    public string? SuggestedCountry { get; set; }
}
