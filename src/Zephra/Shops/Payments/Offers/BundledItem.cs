namespace Zephra.Shops;

/// <param name="ItemReference">One of <see cref="OfferExtensions"/>, or else the kind of an item.</param>
public record struct BundledItem(int Amount, string? Description, string? ItemReference, string? Variant);
