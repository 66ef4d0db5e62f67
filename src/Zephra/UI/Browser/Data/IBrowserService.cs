namespace Zephra.UI;

public interface IBrowserService
{
    /// <summary>Makes a provider; see <see cref="IBrowserController.GetDataHandle"/> for what it gets.</summary>
    IBrowserDataProvider GetDataProvider(string filterType, string? contentType, object? inputProviderData);
}
