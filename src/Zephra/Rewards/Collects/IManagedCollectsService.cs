using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Rewards;

public interface IManagedCollectsService : IService
{
    /// <summary>Claims a reward in the colours of the relation, and puts it into the cached inventory.</summary>
    /// <exception cref="NotFoundException">No such reward waits for the player.</exception>
    Task ClaimItem(string collectsType, string guid, IItemRelation? itemRelation, CancellationToken ct);
}
