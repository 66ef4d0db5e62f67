using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Shops;

public static class ShopJsonHelper
{
    /// <summary>What is nested too deeply in one entry must not take the others with it: nobody reads that far into it.</summary>
    private static readonly JsonSerializerSettings AnyDepth = new() { MaxDepth = null };

    /// <summary>The backend names the game's part of an item after the game; the records read it as "GameData".</summary>
    public static string SanitizeJson(string json) => json
        .Replace("ZephraExampleData", "GameData", StringComparison.Ordinal)
        .Replace("VYX2Data", "GameData", StringComparison.Ordinal);

    internal static T? Read<T>(HttpResponseData response)
        where T : class => JsonConvert.DeserializeObject<T>(TextOf(response), AnyDepth);

    internal static T? ReadWithGameData<T>(HttpResponseData response)
        where T : class => JsonConvert.DeserializeObject<T>(SanitizeJson(TextOf(response)), AnyDepth);

    private static string TextOf(HttpResponseData response) => ((HttpResponseDataText)response).Text ?? "";
}
