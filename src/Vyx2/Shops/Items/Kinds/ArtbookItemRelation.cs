using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>An item that can be put on a page of an art book.</summary>
public class ArtbookItemRelation(ItemDescription itemDescription) : VYXItemRelation(itemDescription);
