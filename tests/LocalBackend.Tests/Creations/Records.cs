using Newtonsoft.Json.Bson;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Creations;

/// <summary>Creations as the game writes them.</summary>
internal static class Records
{
    public static readonly byte[] Face = [1, 2, 3];

    public static byte[] Avatar() => Bson(new JObject { ["Type"] = "avatar", ["Resources"] = Resources() });

    public static byte[] Look(string privacy) => Bson(new JObject { ["Type"] = "Looks", ["PrivacyStatus"] = privacy, ["Resources"] = Resources() });

    public static JArray Resources() => new(new JObject { ["data"] = Face, ["extension"] = "png", ["resourceType"] = "face" });

    public static byte[] Bson(JObject document)
    {
        var body = new MemoryStream();
        using (var writer = new BsonDataWriter(body))
            document.WriteTo(writer);
        return body.ToArray();
    }
}
