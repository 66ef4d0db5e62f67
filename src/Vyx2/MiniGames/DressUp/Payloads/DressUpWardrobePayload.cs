using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The garments from which the player can choose in a round.</summary>
public sealed record DressUpWardrobePayload : SocketPayload
{
    public ItemPayload[]? Items { get; set; }
}
