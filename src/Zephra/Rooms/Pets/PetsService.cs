using Zephra.Net;

namespace Zephra.Rooms;

public sealed class PetsService : ServiceBase
{
    /// <summary>Gives null if the request failed.</summary>
    public Task<PetInteractionResponse?> PetInteractionRequest(string petId, CancellationToken ct) => new PetsAPetPostRequest(petId).TrySend(ct);
}
