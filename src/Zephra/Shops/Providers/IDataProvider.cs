using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Provides the items of a shop's tab, page by page.</summary>
public interface IDataProvider
{
    int PageSize { get; }

    Task<bool> HasData(CancellationToken ct);

    /// <summary>Starts a new enumeration at the first page. Several enumerations can run independently.</summary>
    BasePagingHandler<IReadOnlyList<object>>.Enumerator GetEnumerator();
}
