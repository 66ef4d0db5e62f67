using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>What everybody wears when the curtains open.</summary>
public sealed record DressUpShowOffPayload(List<DressUpRevealPlayerPayload>? AllPlayerOutfits) : SocketPayload;
