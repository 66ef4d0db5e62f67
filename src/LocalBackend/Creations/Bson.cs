/*
 * Converts between BSON bytes and JSON objects. Reading first checks the lengths in the raw bytes,
 * then loads the document through a reader that limits nesting and the number of steps; whatever
 * breaks a limit ends as null instead of an exception.
 */
using LocalBackend.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Bson;
using Newtonsoft.Json.Linq;
using Zephra.Creations;

namespace LocalBackend.Creations;

/// <summary>Reads and writes BSON, in which clients send and receive creations.</summary>
internal static class Bson
{
    private const int MaxDepth = 16;

    /// <summary>
    /// A document that names a property twice makes the load throw, so Read returns null for it.
    /// </summary>
    private static readonly JsonLoadSettings Settings = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    /// <summary>Reads a document; returns null if the bytes are malformed.</summary>
    public static JObject? Read(byte[] bytes)
    {
        try
        {
            BsonLengths.Check(bytes);
            using var reader = new ShortReader(bytes) { MaxDepth = MaxDepth };
            return JObject.Load(reader, Settings);
        }
        catch (Exception problem) when (problem is JsonException or IOException or InvalidDataException or ArgumentException or OverflowException)
        {
            return null;
        }
    }

    public static byte[] Write(JObject document)
    {
        using var bytes = new MemoryStream();
        using (var writer = new BsonDataWriter(bytes))
            document.WriteTo(writer);
        // The inner block has disposed the writer by now, so everything is flushed; a closed
        // MemoryStream still gives its bytes.
        return bytes.ToArray();
    }

    private sealed class ShortReader(byte[] bytes) : BsonDataReader(new MemoryStream(bytes))
    {
        private int steps;

        /// <summary>
        /// Loading calls this for each token, so a long document is abandoned midway. The exception
        /// is a JsonException, which the outer Read turns into null.
        /// </summary>
        public override bool Read() => ++steps <= SentJson.MostSteps ? base.Read() : throw new JsonReaderException("This is too long.");
    }
}
