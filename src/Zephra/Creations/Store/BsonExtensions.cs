/*
 * Converts objects to BSON and back through Newtonsoft.Json, with Base64 text accepted too.
 * Reading goes through BsonLengths first, so a false length throws before the library can reserve
 * memory for it.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Bson;

namespace Zephra.Creations;

public static class BsonExtensions
{
    public static byte[] ToBson<T>(this T obj)
    {
        using var bytes = new MemoryStream();
        // Disposing the writer flushes it before the bytes are copied.
        using (var writer = new BsonDataWriter(bytes))
            new JsonSerializer().Serialize(writer, obj);
        return bytes.ToArray();
    }

    /// <summary>Throws if the bytes are no BSON document or do not fit the type.</summary>
    public static T? BsonConvert<T>(this byte[] bytes)
    {
        BsonLengths.Check(bytes);
        using var reader = new BsonDataReader(new MemoryStream(bytes));
        return new JsonSerializer().Deserialize<T>(reader);
    }

    public static T? BsonConvert<T>(this string base64) => Convert.FromBase64String(base64).BsonConvert<T>();
}
