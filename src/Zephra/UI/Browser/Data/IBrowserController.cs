namespace Zephra.UI;

/// <summary>Gives browsers their items, and remembers what they have loaded.</summary>
public interface IBrowserController
{
    /// <summary>Equal arguments return the same handle until it is disposed or the player logs out.</summary>
    /// <param name="providerId">The class name of the <see cref="IBrowserDataProvider"/>.</param>
    /// <param name="contentType">The kind of items to fetch.</param>
    /// <param name="inputProviderData">Further input for the provider, such as a text to search for.</param>
    IBrowserDataHandle GetDataHandle(string providerId, string? contentType, object? inputProviderData);
}
