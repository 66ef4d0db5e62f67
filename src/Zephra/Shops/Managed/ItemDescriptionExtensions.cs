namespace Zephra.Shops;

public static class ItemDescriptionExtensions
{
    /// <summary>Gives none where the catalogue does not answer. For things whose pictures only stand beside what counts.</summary>
    public static async Task<IReadOnlyList<IItemRelation>> TryGetItemRelationsFromLookUpAsync(
        this IManagedItemDescriptionService descriptions, IEnumerable<string> itemLookUpIds, CancellationToken ct)
    {
        try
        {
            return await descriptions.GetItemRelationsFromLookUpAsync(itemLookUpIds, ct);
        }
        catch (ServiceException)
        {
            return [];
        }
    }
}
