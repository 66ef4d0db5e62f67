namespace Vyx2.MiniGames;

/// <summary>The camera positions in front of the stage, for windows of different shapes.</summary>
public enum CameraType
{
    Regular = 0,
    Wide = 1,

    /// <summary>For windows that are taller than wide.</summary>
    Upright = 2,
}
