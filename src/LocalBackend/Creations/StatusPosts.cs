using LocalBackend.Net;

namespace LocalBackend.Creations;

/// <summary>Checks statuses: short texts that players show to everybody.</summary>
internal static class StatusPosts
{
    public const string Type = "WAYD";

    private const int LongestText = 200;

    /// <summary>Copies the text of a status to its title, from which rooms read it.</summary>
    public static Upload WithTextAsTitle(Upload upload) => upload is { Resources.Count: 1, Record.Texts: [{ Length: > 0 and <= LongestText } text] }
        ? upload with { Title = Account.PlayerTexts.AsOneLine(text) }
        : throw Refusal.BadRequest("malformedStatus");
}
