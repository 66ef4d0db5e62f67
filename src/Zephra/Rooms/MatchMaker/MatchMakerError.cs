namespace Zephra.Rooms;

/// <summary>The reason why a player got no place in a room.</summary>
public sealed class MatchMakerError
{
    public string? Message { get; set; }

    public MatchMakerReasonPhrase ReasonPhrase { get; set; }
}
