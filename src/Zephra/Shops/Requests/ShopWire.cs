using System.Globalization;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>What the requests of shops and inventories have in common.</summary>
internal static class ShopWire
{
    public static DiscoveryDataModel Discovery => DataModels.Get<DiscoveryDataModel>();

    public static bool IsLoggedIn => DataModels.Get<UserSession>().IsLoggedIn();

    /// <summary>One segment of an address. Ids can stem from other players' creations, and must not lead the call elsewhere.</summary>
    public static string Segment(params IEnumerable<string> ids)
    {
        var joined = string.Join(',', ids.Select(Uri.EscapeDataString));
        return joined is "" or "." or ".." ? joined + "," : joined;
    }

    /// <summary>Asks for a list even where it names one id.</summary>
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
