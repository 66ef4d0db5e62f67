namespace Zephra.Shops;

/// <summary>Something that is sold for real money.</summary>
public sealed class Offer;
