namespace Zephra.Social;

/// <summary>A text that is not known to have arrived yet. Each attempt to send it uses the same id, so that it is never stored twice.</summary>
public sealed record UnsentText(string Text)
{
    public string SendingId { get; init; } = Guid.NewGuid().ToString("N");
}
