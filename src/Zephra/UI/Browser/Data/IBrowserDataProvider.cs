namespace Zephra.UI;

/// <summary>Fetches items page by page. Settings name a provider by its class.</summary>
public interface IBrowserDataProvider
{
    string? ContentType { get; set; }

    object? ProviderData { get; set; }

    /// <summary>Gives the page after the one before, and null when there is nothing more.</summary>
    Task<IReadOnlyList<object>?> RequestPage(CancellationToken ct);

    /// <summary>Begins again with the first page.</summary>
    void Reset();
}
