using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="ProfileId">The player who wears the outfit.</param>
/// <param name="Equipped">The game's garments that he has put on.</param>
/// <param name="Unequipped">The ids of his own clothes that he has taken off.</param>
public sealed record DressUpRevealPlayerPayload(string? ProfileId, List<ItemPayload>? Equipped, List<string>? Unequipped) : SocketPayload;
