/*
 * Gives a shop of Count listings by cloning, over and over, those on the real shop's first page.
 */
using Zephra.Shops;

namespace Benchmarks;

/// <summary>A shop of any length, made of copies of what a real one sells.</summary>
public sealed class ManyListingsProvider(ShopProviderSettings settings, ShopModel shopModel) : PagedDataProvider(settings, shopModel)
{
    private readonly ShopDataProvider real = new(settings, shopModel);

    public static int Count { get; set; }

    public override Task<bool> HasData(CancellationToken ct) => Task.FromResult(true);

    protected override async Task<IReadOnlyList<object>?> RequestPage(int page, CancellationToken ct)
    {
        var pages = real.GetEnumerator();
        await pages.MoveNext(ct);
        var (sold, first) = (pages.Current!, (page - 1) * PageSize);
        // Pages count from 1. If PageSize were 20 and Count 50, page 3 would start at 40 and hold
        // 10, and page 4 would be clamped to none.
        return NullIfEmpty([.. Enumerable.Range(first, Math.Clamp(Count - first, 0, PageSize)).Select(i => ((IItemRelation)sold[i % sold.Count]).Clone())]);
    }
}
