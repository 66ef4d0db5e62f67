namespace Zephra.Creations;

/// <param name="Result">One of the texts below, or another of the service's own.</param>
/// <param name="Data">The comment as it stands in the thread; null unless it was taken.</param>
public sealed record SentComment(string Result, CommentGraphData? Data)
{
    public const string Succeeded = "succeed";
    public const string Failed = "failed";
    public const string Rejected = "Rejected by moderation";
    public const string Forbidden = "Forbidden";
}
