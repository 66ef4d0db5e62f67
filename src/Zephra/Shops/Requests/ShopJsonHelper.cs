using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Shops;

public static class ShopJsonHelper
{
    /// <summary>The backend names the game's part of an item after the game; the records read it as "GameData".</summary>
    public static string SanitizeJson(string json) => json
        .Replace("ZephraExampleData", "GameData", StringComparison.Ordinal)
        .Replace("VYX2Data", "GameData", StringComparison.Ordinal);

    internal static T? Read<T>(HttpResponseData response)
        where T : class => JsonConvert.DeserializeObject<T>(TextOf(response));

    internal static T? ReadWithGameData<T>(HttpResponseData response)
        where T : class => JsonConvert.DeserializeObject<T>(SanitizeJson(TextOf(response)));

    private static string TextOf(HttpResponseData response) => ((HttpResponseDataText)response).Text ?? "";
}
