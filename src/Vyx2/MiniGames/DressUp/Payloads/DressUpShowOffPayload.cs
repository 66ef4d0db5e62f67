using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The outfits of all players, which are shown when the curtains open.</summary>
public sealed record DressUpShowOffPayload(List<DressUpRevealPlayerPayload>? AllPlayerOutfits) : SocketPayload;
