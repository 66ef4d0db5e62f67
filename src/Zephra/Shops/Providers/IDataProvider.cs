using Zephra.Net;

namespace Zephra.Shops;

/// <summary>What one tab of a shop shows, page by page.</summary>
public interface IDataProvider
{
    int PageSize { get; }

    Task<bool> HasData(CancellationToken ct);

    /// <summary>A walk from the first page that no other walk disturbs.</summary>
    BasePagingHandler<IReadOnlyList<object>>.Enumerator GetEnumerator();
}
