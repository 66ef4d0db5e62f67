using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Creations;

internal static class GraphAnswer
{
    /// <summary>Reads the record at a path; null where a link is missing. Dates stay as they were sent, and a null leaves a member as it starts.</summary>
    public static T? Read<T>(string json, string path)
        where T : class
    {
        var settings = new JsonSerializerSettings { DateParseHandling = DateParseHandling.None, NullValueHandling = NullValueHandling.Ignore };
        return JsonConvert.DeserializeObject<JToken>(json, settings)?.SelectToken(path)?.ToObject<T>(JsonSerializer.Create(settings));
    }
}
