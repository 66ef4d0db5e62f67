using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Creations;

internal static class GraphAnswer
{
    /// <summary>
    /// Reads the object at a JSON path, or gives null if the path leads nowhere. Dates stay as they were sent, and members keep their
    /// default where the JSON has null.
    /// </summary>
    public static T? Read<T>(string json, string path)
        where T : class
    {
        var settings = new JsonSerializerSettings { DateParseHandling = DateParseHandling.None, NullValueHandling = NullValueHandling.Ignore };
        return JsonConvert.DeserializeObject<JToken>(json, settings)?.SelectToken(path)?.ToObject<T>(JsonSerializer.Create(settings));
    }
}
