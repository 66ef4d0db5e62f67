namespace Vyx2.Rooms;

/// <summary>What a perspective camera may show, measured from the world's origin along its right and up, and from how far.</summary>
public sealed class CameraBoundsConfig : ConfigAsset
{
    public float LeftBound { get; set; }

    public float RightBound { get; set; }

    public float TopBound { get; set; }

    public float BottomBound { get; set; }

    public float MinDistance { get; set; }

    public float MaxDistance { get; set; }
}
