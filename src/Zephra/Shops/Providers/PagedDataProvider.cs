/*
 * Gives providers their page size and an enumerator that counts from 1; subclasses supply the
 * pages through RequestPage.
 */
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>A data provider whose first page is 1.</summary>
public abstract class PagedDataProvider(PagedProviderSettings settings, ShopModel shopModel) : BasePagingHandler<IReadOnlyList<object>>, IDataProvider
{
    /// <summary>
    /// An override of 30 wins over the shop's size; 0 or less falls back to it.
    /// </summary>
    public int PageSize { get; } = settings.PageSizeOverride >= 1 ? settings.PageSizeOverride : shopModel.PageSize;

    public abstract Task<bool> HasData(CancellationToken ct);

    public override Enumerator GetEnumerator() => new OneBasedEnumerator(RequestPage);

    protected static IReadOnlyList<object>? NullIfEmpty(IReadOnlyList<object> page) => page.Count == 0 ? null : page;
}
