/*
 * Finds a data provider class by its short name and creates a new instance per call. The inputs
 * are set after construction, so the class needs a public parameterless constructor.
 */
namespace Zephra.UI;

public sealed class BrowserService : IBrowserService
{
    /// <summary>
    /// Built at the first request; two providers with the same short name make ToDictionary throw.
    /// </summary>
    private readonly Lazy<Dictionary<string, Type>> providers =
        new(() => TypeHelper.GetAllDerivedTypes(typeof(IBrowserDataProvider)).ToDictionary(type => type.Name));

    public IBrowserDataProvider GetDataProvider(string filterType, string? contentType, object? inputProviderData)
    {
        if (!providers.Value.TryGetValue(filterType, out var type))
            throw new ArgumentException($"There is no data provider {filterType}.", nameof(filterType));

        var provider = (IBrowserDataProvider)Activator.CreateInstance(type)!;
        (provider.ContentType, provider.ProviderData) = (contentType, inputProviderData);
        return provider;
    }
}
