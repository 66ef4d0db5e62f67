namespace Vyx2.MiniGames;

/// <summary>The ways to look at the stage, by the shape of the window.</summary>
public enum CameraType
{
    Regular = 0,
    Wide = 1,
}
