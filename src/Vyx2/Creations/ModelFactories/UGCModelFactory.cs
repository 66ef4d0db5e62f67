using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <summary>Finds the factory that turns an item from a shop into an element of a document.</summary>
public sealed class UGCModelFactory : ConfigAsset
{
    /// <summary>The tags of a player's profile, which can be placed like an item from a shop.</summary>
    private static readonly string[] ProfileTagIds = [ItemTags.Player];

    /// <summary>The factories for the different kinds of items. The first one that shares a tag with an item is used.</summary>
    public UGCModelFactoryType[] ModelFactories { get; set; } = [];

    public static IReadOnlyList<string> GetTagIdsFromModel(object? model) => model switch
    {
        IItemRelation item => [.. item.Item.Tags.Select(tag => tag.Id).OfType<string>()],
        ArtbookProfile => ProfileTagIds,
        _ => [],
    };

    public UGCModelFactoryType GetElementFactory(object? model)
    {
        var tagIds = GetTagIdsFromModel(model);
        return Array.Find(ModelFactories, factory => factory.Tags.Any(tag => tagIds.Contains(tag.Id)))
            ?? throw new ArgumentException("Missing supporting factory for element with id: " + string.Join(',', tagIds));
    }
}
