namespace Zephra.Shops;

/// <summary>Provides the items for new avatars that have certain tags, all on one page.</summary>
public sealed class AvatarCreatorShopDataProvider(TagProviderSettings settings, ShopModel shopModel) : PagedDataProvider(settings, shopModel)
{
    private readonly string[] tagIds = settings.TagIdsIn(shopModel);
    private IReadOnlyList<object>? filteredItems;

    /// <summary>Gives false until the first page was requested, so tabs with this provider must set <see cref="SubCategory.AlwaysShow"/>.</summary>
    public override Task<bool> HasData(CancellationToken ct) => Task.FromResult(filteredItems is not null);

    protected override async Task<IReadOnlyList<object>?> RequestPage(int page, CancellationToken ct) => page > 1
        ? null
        : filteredItems ??= [.. (await AvatarCreatorItemsManager.GetAvatarCreatorItems(ct)).Where(item => tagIds.All(item.Item.HasTag))];
}
