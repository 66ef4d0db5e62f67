namespace ContentPacker;

internal sealed class ContentException(string file, string message, long line = 1) : Exception(message)
{
    public string File => file;

    public long Line => line;

    /// <summary>Says what to do about the most frequent slips in JSON. The readers only say what they did not expect.</summary>
    public static string InPlainWords(string message) => message switch
    {
        _ when message.StartsWith("After parsing a value", StringComparison.Ordinal) || message.Contains("is invalid after a value", StringComparison.Ordinal) =>
            $"A comma is missing before this. {message}",
        _ when message.StartsWith("'0x0A'", StringComparison.Ordinal) || message.StartsWith("'0x0D'", StringComparison.Ordinal) => "This line lacks a closing quotation mark.",
        _ when message.StartsWith("Duplicate properties", StringComparison.Ordinal) => "This name stands twice in the same braces.",
        _ => message,
    };
}
