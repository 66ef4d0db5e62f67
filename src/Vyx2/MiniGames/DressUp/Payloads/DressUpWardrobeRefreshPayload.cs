using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Items">The new selection.</param>
/// <param name="Error">Blank where the player has got it.</param>
public sealed record DressUpWardrobeRefreshPayload(ItemPayload[]? Items, string? Error) : SocketPayload
{
    public const string InsufficientCurrency = "InsufficientCurrency";
}
