using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Combines all items of other providers into one page. Only for small shops, because it loads all their pages at once.</summary>
public abstract class GatheringDataProvider(PagedProviderSettings settings, ShopModel shopModel) : PagedDataProvider(settings, shopModel)
{
    public override async Task<bool> HasData(CancellationToken ct) => (await Gather(ct)).Any();

    protected static async Task<List<VYXItemRelation>> AllOf(IDataProvider provider, CancellationToken ct)
    {
        var items = new List<VYXItemRelation>();
        for (var pages = provider.GetEnumerator(); await pages.MoveNext(ct);)
            items.AddRange(pages.Current!.OfType<VYXItemRelation>());
        return items;
    }

    protected abstract Task<IEnumerable<VYXItemRelation>> Gather(CancellationToken ct);

    protected override async Task<IReadOnlyList<object>?> RequestPage(int page, CancellationToken ct) => page == 1 ? NullIfEmpty([.. await Gather(ct)]) : null;
}
