using Vyx2.Creations;

namespace Vyx2.Shops;

public static class ArtbookItemRelationExtensions
{
    /// <summary>Whether a creation can contain the item more than once.</summary>
    public static bool CanBeAddedMultipleTimes(this IUsableItem? usableItem) =>
        usableItem is (ArtbookItemRelation and not BackgroundItemRelation) or CarriableItemRelation or ArtbookProfile;
}
