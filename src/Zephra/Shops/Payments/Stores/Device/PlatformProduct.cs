namespace Zephra.Shops;

/// <summary>What the store sells, with title and price for the country of its user.</summary>
public sealed record PlatformProduct(string Id, ProductType Type, string LocalizedTitle, Price LocalizedPrice, bool IsAvailable = true);
