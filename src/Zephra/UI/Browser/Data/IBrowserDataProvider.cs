namespace Zephra.UI;

/// <summary>Fetches items page by page. Settings name a provider by its class.</summary>
public interface IBrowserDataProvider
{
    string? ContentType { get; set; }

    object? ProviderData { get; set; }

    /// <summary>Returns the next page, or null if there are no more items.</summary>
    Task<IReadOnlyList<object>?> RequestPage(CancellationToken ct);

    /// <summary>Makes the next request begin with the first page again.</summary>
    void Reset();
}
