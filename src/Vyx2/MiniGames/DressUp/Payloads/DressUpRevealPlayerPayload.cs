using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="ProfileId">Whose outfit it is.</param>
/// <param name="Equipped">The dealt garments that he has put on.</param>
/// <param name="Unequipped">The ids of his own clothes that he has taken off.</param>
public sealed record DressUpRevealPlayerPayload(string? ProfileId, List<ItemPayload>? Equipped, List<string>? Unequipped) : SocketPayload;
