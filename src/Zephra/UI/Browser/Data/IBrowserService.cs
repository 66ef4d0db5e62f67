namespace Zephra.UI;

public interface IBrowserService
{
    /// <summary>Creates a provider; <see cref="IBrowserController.GetDataHandle"/> explains the arguments.</summary>
    IBrowserDataProvider GetDataProvider(string filterType, string? contentType, object? inputProviderData);
}
