using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Rewards;

public interface IManagedCollectsService : IService
{
    /// <summary>Claims an item in the colours of the relation, and adds it to the cached inventory.</summary>
    /// <exception cref="NotFoundException">No such item waits for the player.</exception>
    Task ClaimItem(string collectsType, string guid, IItemRelation? itemRelation, CancellationToken ct);
}
