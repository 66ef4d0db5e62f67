using Zephra.Net;

namespace Vyx2.Net;

/// <summary>The addresses of the game's own services. Each is null if the backend does not name it.</summary>
public static class VYX2DiscoveryExtensions
{
    /// <summary>The address of the service that receives players' feedback.</summary>
    public static string? GetGameFeedback(this DiscoveryDataModel model) => model.GetEndpoint("gamefeedback");

    public static string? GetAndroidStoreLink(this DiscoveryDataModel model) => model.GetEndpoint("androidvyx2storelink");

    public static string? GetIosStoreLink(this DiscoveryDataModel model) => model.GetEndpoint("iosvyx2storelink");

    /// <summary>The address of the game's static files.</summary>
    public static string? GetVyx2Static(this DiscoveryDataModel model) => model.GetEndpoint("vyx2-static-cdn");
}
