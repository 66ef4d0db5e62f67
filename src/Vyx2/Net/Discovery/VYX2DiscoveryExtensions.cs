using Zephra.Net;

namespace Vyx2.Net;

/// <summary>The addresses of the game's own services; null where the backend does not name one.</summary>
public static class VYX2DiscoveryExtensions
{
    /// <summary>Where players write what they think of the game.</summary>
    public static string? GetGameFeedback(this DiscoveryDataModel model) => model.GetEndpoint("gamefeedback");

    public static string? GetAndroidStoreLink(this DiscoveryDataModel model) => model.GetEndpoint("androidvyx2storelink");

    public static string? GetIosStoreLink(this DiscoveryDataModel model) => model.GetEndpoint("iosvyx2storelink");

    /// <summary>Fixed files of the game.</summary>
    public static string? GetVyx2Static(this DiscoveryDataModel model) => model.GetEndpoint("vyx2-static-cdn");
}
