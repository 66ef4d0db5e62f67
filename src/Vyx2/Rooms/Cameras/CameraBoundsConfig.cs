namespace Vyx2.Rooms;

/// <summary>
/// The area that a perspective camera may show, measured from the world's origin along the camera's right and up axes, and its smallest and largest
/// distance.
/// </summary>
public sealed class CameraBoundsConfig : ConfigAsset
{
    public float LeftBound { get; set; }

    public float RightBound { get; set; }

    public float TopBound { get; set; }

    public float BottomBound { get; set; }

    public float MinDistance { get; set; }

    public float MaxDistance { get; set; }
}
