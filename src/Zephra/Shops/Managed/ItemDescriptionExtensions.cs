namespace Zephra.Shops;

public static class ItemDescriptionExtensions
{
    /// <summary>Gives an empty list if the catalogue does not answer. Use it for items that are only decoration on a screen.</summary>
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
