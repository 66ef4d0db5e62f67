namespace Zephra.Net;

/// <summary>Which of the backends a player's country belongs to.</summary>
public enum DiscoveryRegion
{
    None = 0,
    EU = 1,
    US = 2,
}
