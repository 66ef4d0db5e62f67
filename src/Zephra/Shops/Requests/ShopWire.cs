using System.Globalization;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Helpers that the requests of shops and inventories share.</summary>
internal static class ShopWire
{
    public static DiscoveryDataModel Discovery => DataModels.Get<DiscoveryDataModel>();

    public static bool IsLoggedIn => DataModels.Get<UserSession>().IsLoggedIn();

    /// <summary>Escapes ids for use as one path segment. Ids can come from other players and must not change the request's address.</summary>
    public static string Segment(params IEnumerable<string> ids)
    {
        var joined = string.Join(',', ids.Select(Uri.EscapeDataString));
        return joined is "" or "." or ".." ? joined + "," : joined;
    }

    /// <summary>Makes the service answer with a list, even if only one id is requested.</summary>
    public static void AskForList(this HttpRequestData request) => request.AddHeader("Accept-Content-Format", "application/json-list");

    public static void AskForPage(this HttpRequestData request, int page, int pageSize)
    {
        request.AddParameter("page", page.ToString(CultureInfo.InvariantCulture));
        request.AddParameter("pageSize", pageSize.ToString(CultureInfo.InvariantCulture));
    }

    public static string? CuratedContent()
    {
        var address = Discovery.GetCuratedContentItemTemplates();
        if (address is null)
            Report.Error("The chosen things of the shop have no address");
        return address;
    }

    public static string InventoryPath(string gameId, string profileId) =>
        $"/v1/profiles/{Segment(profileId)}/games/{Segment(gameId)}/inventory/items";
}
