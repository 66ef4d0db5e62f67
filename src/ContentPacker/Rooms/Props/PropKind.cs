namespace ContentPacker.Rooms;

internal enum PropKind
{
    Solid,

    /// <summary>Can be walked through.</summary>
    Open,

    /// <summary>A rug, drawn from above.</summary>
    Flat,

    /// <summary>A trigger.</summary>
    Area,

    /// <summary>A sill or shelf against a wall: a part of the room that furniture can stand on.</summary>
    Top,
}
