using LocalBackend.Net;

namespace LocalBackend.Creations;

/// <summary>A status is one text for everybody.</summary>
internal static class StatusPosts
{
    public const string Type = "WAYD";

    private const int LongestText = 200;

    /// <summary>Gives the upload with its text as the title, which is what rooms are told.</summary>
    public static Upload WithTextAsTitle(Upload upload) => upload is { Resources.Count: 1, Record.Texts: [{ Length: > 0 and <= LongestText } text] }
        ? upload with { Title = Account.PlayerTexts.AsOneLine(text) }
        : throw Refusal.BadRequest("malformedStatus");
}
