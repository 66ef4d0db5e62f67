namespace Vyx2.Rooms;

public enum PanType
{
    /// <summary>The camera keeps its height.</summary>
    Ground = 0,

    /// <summary>The camera moves in the plane that it faces.</summary>
    FlatCamera = 1,
}
