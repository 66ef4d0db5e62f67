using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Items">The new garments to choose from.</param>
/// <param name="Error">The reason for a refusal; null or blank if the request succeeded.</param>
public sealed record DressUpWardrobeRefreshPayload(ItemPayload[]? Items, string? Error) : SocketPayload
{
    public const string InsufficientCurrency = "InsufficientCurrency";
}
