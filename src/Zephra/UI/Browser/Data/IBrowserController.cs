namespace Zephra.UI;

/// <summary>Gives browsers their items, and remembers what they have loaded.</summary>
public interface IBrowserController
{
    /// <summary>Who asks for the same three gets the same handle, until that is disposed or the player logs out.</summary>
    /// <param name="providerId">The class of the <see cref="IBrowserDataProvider"/>.</param>
    /// <param name="contentType">What kind of items it is to give.</param>
    /// <param name="inputProviderData">What else it needs, such as a text to search for.</param>
    IBrowserDataHandle GetDataHandle(string providerId, string? contentType, object? inputProviderData);
}
