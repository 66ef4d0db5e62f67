using Newtonsoft.Json.Bson;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Creations;

/// <summary>Creations as the game writes them.</summary>
internal static class Records
{
    public static readonly byte[] Face = [1, 2, 3];

    /// <summary>An avatar without clothes, whose outfits differ only in their gender.</summary>
    public static byte[] Avatar(bool isBoy = false)
    {
        byte[] outfit = [1, 0, 0, 0, isBoy ? (byte)1 : (byte)0, 0, 0, 0, 0, 0, 0];
        JArray resources = [.. Resources(), new JObject { ["data"] = outfit, ["resourceType"] = "rawData" }];
        return Bson(new JObject { ["Type"] = "avatar", ["Resources"] = resources });
    }

    public static byte[] Look(string privacy) => Bson(new JObject { ["Type"] = "Looks", ["PrivacyStatus"] = privacy, ["Resources"] = Work() });

    public static JArray Resources() => new(new JObject { ["data"] = Face, ["extension"] = "png", ["resourceType"] = "face" });

    /// <summary>The files of everything but avatars: a picture and the document that it shows.</summary>
    public static JArray Work() => [.. Resources(), new JObject { ["data"] = Bson([]), ["resourceType"] = "PgcV1" }];

    public static byte[] Bson(JObject document)
    {
        var body = new MemoryStream();
        using (var writer = new BsonDataWriter(body))
            document.WriteTo(writer);
        return body.ToArray();
    }
}
