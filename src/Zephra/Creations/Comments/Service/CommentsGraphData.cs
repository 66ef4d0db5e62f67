using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>One page of a thread, newest first.</summary>
public sealed class CommentsGraphData
{
    [JsonProperty("comments")]
    public List<CommentGraphData> CommentsList { get; set; } = [];

    /// <summary>What to ask for to get the following page; null after the last.</summary>
    public string? Cursor { get; set; }
}
