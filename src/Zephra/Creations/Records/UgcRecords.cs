namespace Zephra.Creations;

/// <summary>Knows the one record of each creation that has been seen in this session. All screens share it, so that news of a creation reach each of them, whoever has asked.</summary>
public static class UgcRecords
{
    private const string Region = "Creations";

    private static ICache Known => ServiceLocator.GetInstance<ICacheProvider>().SessionCache;

    /// <summary>Gives the record of a creation, which then says what the service has just said.</summary>
    public static UgcInfo Take(UGCItemGraphData newest)
    {
        if (string.IsNullOrEmpty(newest.Id))
            return new UgcInfo(newest);

        if (Find(newest.Id) is { } known)
        {
            known.Update(newest);
            return known;
        }

        var record = new UgcInfo(newest);
        Known.SetValue(newest.Id, record, Region);
        return record;
    }

    /// <summary>For one of the player's own creations, which the store has just taken.</summary>
    public static void TakeOver(UgcItem stored)
    {
        if (stored.Id is not { } id)
            return;

        Find(id)?.Update(stored);
        EventBus.Instance.Publish(new UgcStoredEvent(id));
    }

    /// <summary>For one of the player's own creations, which the store has just deleted.</summary>
    public static void MarkDeleted(string id)
    {
        Find(id)?.LifecycleStatus = UgcInfo.Deleted;
        EventBus.Instance.Publish(new UgcDeletedEvent(id));
    }

    private static UgcInfo? Find(string id) => Known.GetValue<UgcInfo>(id, Region);
}
