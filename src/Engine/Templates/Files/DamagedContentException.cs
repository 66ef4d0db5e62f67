using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>Reports which content file is wrong, where in the file, and why.</summary>
public sealed class DamagedContentException(string file, string problem, Exception? inner = null) : Exception($"{file}: {problem}", inner)
{
    /// <summary>Turns an error while reading into one that names the file, unless the error already names a nested file.</summary>
    internal static DamagedContentException From(string file, JToken? place, Exception e)
    {
        for (var at = e; at is not null; at = at.InnerException)
        {
            if (at is DamagedContentException named)
                return named;
        }

        var (line, path) = e switch
        {
            JsonReaderException reader => (reader.LineNumber, reader.Path),
            JsonSerializationException { LineNumber: > 0 } serialization => (serialization.LineNumber, serialization.Path),
            _ => ((place as IJsonLineInfo)?.LineNumber ?? 0, place?.Path),
        };
        var where = (line > 0 ? $", line {line}" : "") + (string.IsNullOrEmpty(path) ? "" : $" ({path})");
        return new DamagedContentException(file + where, Reason(e), e);
    }

    private static string Reason(Exception e)
    {
        // Messages of the JSON library end with the place of the error, which this message already has at its beginning.
        var message = e.Message;
        var place = e is JsonException ? message.IndexOf(" Path '", StringComparison.Ordinal) : -1;
        return (place > 0 ? message[..place] : message) + (e.InnerException is { } inner ? $" {inner.Message}" : "");
    }
}

internal static class JsonReaderPlace
{
    /// <summary>Creates an exception that names the present position of the reader.</summary>
    public static JsonSerializationException Refuse(this JsonReader reader, string problem)
    {
        var line = reader as IJsonLineInfo;
        return new JsonSerializationException(problem, reader.Path, line?.LineNumber ?? 0, line?.LinePosition ?? 0, null);
    }
}
