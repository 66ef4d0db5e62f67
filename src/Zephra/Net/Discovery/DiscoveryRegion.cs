namespace Zephra.Net;

/// <summary>The regional backends; a player's country decides which one serves him.</summary>
public enum DiscoveryRegion
{
    None = 0,
    EU = 1,
    US = 2,
}
