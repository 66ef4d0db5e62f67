namespace Zephra.Rooms;

/// <summary>Why a player got no place.</summary>
public sealed class MatchMakerError
{
    public string? Message { get; set; }

    public MatchMakerReasonPhrase ReasonPhrase { get; set; }
}
