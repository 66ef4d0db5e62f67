using LocalBackend.Rewards;

namespace LocalBackend;

public sealed partial class BackendControl
{
    /// <summary>Lets fame and currency wait for a player, and tells him so.</summary>
    public void AddCollect(string profileId, string type, long fame = 0, long coins = 0, long diamonds = 0, string? senderId = null) =>
        Change.Run(backend, change => backend.Collects.Add(change, profileId, new Collect(type, new Amounts(fame, coins, diamonds), senderId)));

    /// <summary>Lets things wait for a player, and tells him so.</summary>
    public void AddItemCollects(string profileId, string type, params string[] itemIds) =>
        Change.Run(backend, change => backend.Collects.AddItems(change, profileId, type, itemIds));
}
