using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>Says which content file is wrong, where, and how.</summary>
public sealed class DamagedContentException(string file, string problem, Exception? inner = null) : Exception($"{file}: {problem}", inner)
{
    /// <summary>Turns a failure while reading into one that names the file, unless an inner file was named already.</summary>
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
        // The JSON library ends its messages with the place, which stands in front here.
        var message = e.Message;
        var place = e is JsonException ? message.IndexOf(" Path '", StringComparison.Ordinal) : -1;
        return (place > 0 ? message[..place] : message) + (e.InnerException is { } inner ? $" {inner.Message}" : "");
    }
}

internal static class JsonReaderPlace
{
    /// <summary>A failure at the place where the reader stands.</summary>
    public static JsonSerializationException Refuse(this JsonReader reader, string problem)
    {
        var line = reader as IJsonLineInfo;
        return new JsonSerializationException(problem, reader.Path, line?.LineNumber ?? 0, line?.LinePosition ?? 0, null);
    }
}
