using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Something that is put on the page of an art book.</summary>
public class ArtbookItemRelation(ItemDescription itemDescription) : VYXItemRelation(itemDescription);
