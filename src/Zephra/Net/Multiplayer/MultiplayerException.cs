namespace Zephra.Net;

/// <summary>Thrown when a room's server does not let the player in.</summary>
public sealed class MultiplayerException : Exception
{
    public MultiplayerException(MultiplayerRoomJoinedErrorReason reason)
        : base($"Join Error: '{Explain(reason)}'")
    {
    }

    public MultiplayerException(MultiplayerAuthenticationErrorReason reason)
        : base($"Authentication: '{Explain(reason)}'")
    {
    }

    private static string Explain(Enum reason) =>
        $"MultiplayerConnection couldn't be established. Reason: [{reason}]. Please retry with a new Reservation.";
}
