namespace Zephra.Shops;

/// <param name="ItemReference">One of the constants in <see cref="OfferExtensions"/>, or the type of an item.</param>
public record struct BundledItem(int Amount, string? Description, string? ItemReference, string? Variant);
