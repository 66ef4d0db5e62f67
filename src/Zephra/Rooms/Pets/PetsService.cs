using Zephra.Net;

namespace Zephra.Rooms;

public sealed class PetsService : ServiceBase
{
    /// <summary>Null when the pet could not be petted.</summary>
    public Task<PetInteractionResponse?> PetInteractionRequest(string petId, CancellationToken ct) => new PetsAPetPostRequest(petId).TrySend(ct);
}
