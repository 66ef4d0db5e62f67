using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Core;

/// <summary>Reads JSON as it was written. Texts that look like dates are not converted.</summary>
internal static class StoredJson
{
    public static JObject Read(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }
}
