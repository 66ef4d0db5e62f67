using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>How long, where and how large a new creation shows above its maker.</summary>
public sealed class UgcNotificationSnapshotsConfig : ConfigAsset
{
    private static readonly StaticState<UgcNotificationSnapshotsConfig?> Loaded = new(() => null);

    /// <summary>Null until the first room has loaded it.</summary>
    public static UgcNotificationSnapshotsConfig? Instance
    {
        get => Loaded.Value;
        set => Loaded.Value = value;
    }

    public float Duration { get; set; } = 2f;

    /// <summary>From the avatar's head.</summary>
    public Vector3 PositionOffset { get; set; }

    public Vector2 WAYD { get; set; }

    public Vector2 Looks { get; set; }

    public Vector2 MyHome { get; set; }

    public Vector2 Artbooks { get; set; }

    public Vector2 Movies { get; set; }
}
