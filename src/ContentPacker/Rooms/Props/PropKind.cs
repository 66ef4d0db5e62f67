namespace ContentPacker.Rooms;

internal enum PropKind
{
    Solid,

    /// <summary>A prop that avatars can walk through.</summary>
    Open,

    /// <summary>A rug, drawn from above.</summary>
    Flat,

    /// <summary>An invisible area that reacts when an avatar enters it.</summary>
    Area,

    /// <summary>A sill or shelf against a wall: a part of the room that furniture can stand on.</summary>
    Top,
}
