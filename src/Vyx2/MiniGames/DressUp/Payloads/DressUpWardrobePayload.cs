using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>What the player can choose from in a round.</summary>
public sealed record DressUpWardrobePayload : SocketPayload
{
    public ItemPayload[]? Items { get; set; }
}
