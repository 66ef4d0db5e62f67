using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <summary>Knows which kind of element an item of a shop becomes.</summary>
public sealed class UGCModelFactory : ConfigAsset
{
    /// <summary>A player who is offered as an avatar counts as having these.</summary>
    private static readonly string[] ProfileTagIds = [ItemTags.Player];

    /// <summary>The first one that shares a tag with an item is its kind.</summary>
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
