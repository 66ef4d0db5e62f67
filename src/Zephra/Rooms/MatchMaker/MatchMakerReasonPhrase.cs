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

    /// <summary>Somebody there and the player have blocked each other.</summary>
    ShutOut = 7,
}
