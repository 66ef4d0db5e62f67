namespace Zephra.Shops;

/// <summary>A product in the phone's store, with its title and price for the user's country.</summary>
public sealed record PlatformProduct(string Id, ProductType Type, string LocalizedTitle, Price LocalizedPrice, bool IsAvailable = true);
