using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Something that makes an avatar move.</summary>
public class AvatarAnimationItemRelation(ItemDescription itemDescription) : VYXItemRelation(itemDescription);
