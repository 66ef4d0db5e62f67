using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The differences between the player's outfit and his own clothes.</summary>
public sealed record DressUpSendWornOutfitPayload : SocketPayload
{
    /// <summary>The look-up ids of the game's garments that he wears.</summary>
    public List<string> Equipped { get; } = [];

    /// <summary>The ids of his own clothes that he has taken off.</summary>
    public List<string> Unequipped { get; } = [];

    public override string ToString() => $"Equipped: {string.Join(", ", Equipped)}, Unequipped: {string.Join(", ", Unequipped)}";
}
