using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>An item that animates an avatar.</summary>
public class AvatarAnimationItemRelation(ItemDescription itemDescription) : VYXItemRelation(itemDescription);
