namespace Zephra.Social;

/// <summary>What a player wants to write to another. It keeps its id until it is known to have arrived, so that no attempt can store it twice.</summary>
public sealed record UnsentText(string Text)
{
    public string SendingId { get; } = Guid.NewGuid().ToString("N");
}
