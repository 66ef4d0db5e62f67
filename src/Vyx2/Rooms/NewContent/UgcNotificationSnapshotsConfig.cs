using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Settings for the bubbles that announce new creations: duration, position and size.</summary>
public sealed class UgcNotificationSnapshotsConfig : ConfigAsset
{
    private static readonly StaticState<UgcNotificationSnapshotsConfig?> Loaded = new(() => null);

    /// <summary>The loaded settings. Null until the player has entered his first room.</summary>
    public static UgcNotificationSnapshotsConfig? Instance
    {
        get => Loaded.Value;
        set => Loaded.Value = value;
    }

    public float Duration { get; set; } = 2f;

    /// <summary>Offset of the bubble from the avatar's head.</summary>
    public Vector3 PositionOffset { get; set; }

    public Vector2 WAYD { get; set; }

    public Vector2 Looks { get; set; }

    public Vector2 MyHome { get; set; }

    public Vector2 Artbooks { get; set; }

    public Vector2 Movies { get; set; }
}
