namespace Vyx2.Shops;

/// <summary>Stands behind the last friend in a list of avatars, since others are not in it.</summary>
public sealed class FriendsAppearHere;
