namespace ContentPacker.Rooms;

/// <summary>Sorting orders of everything that lies behind all props and avatars, from back to front.</summary>
internal static class GroundOrder
{
    public const int Sky = -120;
    public const int Backdrop = -110;
    public const int Ground = -100;
    public const int Edges = -98;
    public const int ShadowsBehindWalls = -96;
    public const int BehindWalls = -95;
    public const int Walls = -90;
    public const int BuiltIn = -80;
    public const int Rugs = -50;
    public const int Shadows = 0;
}
