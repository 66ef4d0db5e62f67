namespace Zephra.Creations;

/// <param name="Result">One of the constants below, or another text of the service.</param>
/// <param name="Data">The comment as it was stored; null if it was not accepted.</param>
public sealed record SentComment(string Result, CommentGraphData? Data)
{
    public const string Succeeded = "succeed";
    public const string Failed = "failed";
    public const string Rejected = "Rejected by moderation";

    /// <summary>Nothing is bad about the words, but they could lead somebody to the player.</summary>
    public const string Unsafe = "Rejected for safety";
    public const string Forbidden = "Forbidden";

    /// <summary>The comment may have arrived, which only the thread can tell.</summary>
    public const string Unanswered = "unanswered";
}
