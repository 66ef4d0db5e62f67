namespace Zephra.Rooms;

public enum MatchMakerReasonPhrase
{
    None = 0,
    ProfileNotAllowed = 1,
    FailedToParseParameters = 2,
    RoomNotFound = 3,
    RoomFull = 4,
    TooManyRequests = 5,
    FailedToFindRoom = 6,
}

/// <summary>Why a player got no place.</summary>
public sealed class MatchMakerError
{
    public string? Message { get; set; }

    public MatchMakerReasonPhrase ReasonPhrase { get; set; }
}
