namespace Zephra.Creations;

/// <summary>Keeps one record per creation for the whole session. All screens share it, so a change that one of them loads appears on all.</summary>
public static class UgcRecords
{
    private const string Region = "Creations";

    private static ICache Known => ServiceLocator.GetInstance<ICacheProvider>().SessionCache;

    /// <summary>Gives the shared record of a creation that a list has shown; null if none has.</summary>
    public static UgcInfo? Find(string id) => Known.GetValue<UgcInfo>(id, Region);

    /// <summary>Gives the shared record of a creation after updating it with the newest data.</summary>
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

    /// <summary>Updates the record of an own creation that the store has just saved, and tells the lists.</summary>
    public static void TakeOver(UgcItem stored)
    {
        if (stored.Id is not { } id)
            return;

        Find(id)?.Update(stored);
        EventBus.Instance.Publish(new UgcStoredEvent(id));
    }

    /// <summary>Marks the record of an own creation that the store has just deleted, and tells the lists.</summary>
    public static void MarkDeleted(string id)
    {
        Find(id)?.LifecycleStatus = UgcInfo.Deleted;
        EventBus.Instance.Publish(new UgcDeletedEvent(id));
    }
}
