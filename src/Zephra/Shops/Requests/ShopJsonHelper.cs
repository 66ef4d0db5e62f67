using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Shops;

public static class ShopJsonHelper
{
    /// <summary>Allows any nesting depth, so that a single deeply nested entry does not make the whole answer unreadable.</summary>
    private static readonly JsonSerializerSettings AnyDepth = new() { MaxDepth = null };

    /// <summary>Renames the item data that the backend names after the game to "GameData", the name that the records use.</summary>
    public static string SanitizeJson(string json) => json
        .Replace("ZephraExampleData", "GameData", StringComparison.Ordinal)
        .Replace("VYX2Data", "GameData", StringComparison.Ordinal);

    internal static T? Read<T>(HttpResponseData response)
        where T : class => JsonConvert.DeserializeObject<T>(TextOf(response), AnyDepth);

    internal static T? ReadWithGameData<T>(HttpResponseData response)
        where T : class => JsonConvert.DeserializeObject<T>(SanitizeJson(TextOf(response)), AnyDepth);

    private static string TextOf(HttpResponseData response) => ((HttpResponseDataText)response).Text ?? "";
}
