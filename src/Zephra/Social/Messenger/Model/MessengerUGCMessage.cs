/*
 * Carries the id and type of a shared creation, which are read from JSON once the base class has
 * read its own part.
 */
namespace Zephra.Social;

/// <summary>Reports that somebody has shared a creation.</summary>
public sealed class MessengerUGCMessage : MessengerSystemMessage
{
    public string? ContentId { get; private set; }

    public string? ContentType { get; private set; }

    public override string GetMessageContent() => "Some Content";

    /// <summary>
    /// Copies neither id nor type; both stay null until JSON is loaded into the new message.
    /// </summary>
    public override MessengerSystemMessage Clone() => new MessengerUGCMessage();

    protected override void OnLoadFromJson(Dictionary<string, object?> json)
    {
        base.OnLoadFromJson(json);
        (ContentId, ContentType) = ((string?)json.GetObject("ContentId"), (string?)json.GetObject("ContentType"));
    }
}
