using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Core;

/// <summary>Reads JSON back as it was written; texts that look like dates stay as they are.</summary>
internal static class StoredJson
{
    public static JObject Read(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }
}
