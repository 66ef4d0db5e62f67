namespace Zephra.Assets;

/// <summary>Where this machine is, by its address in the net.</summary>
public sealed class GeoLocationData
{
    /// <summary>The code of the country, as "de".</summary>
    public string? Location { get; set; }

    /// <summary>The region or culture of the country to offer first.</summary>
    public string? SuggestedCountry { get; set; }
}
