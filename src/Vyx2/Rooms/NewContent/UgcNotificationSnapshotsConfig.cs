using System.Numerics;
using Vyx2.Creations;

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

    public Vector2 GetDimensions(string? ugcType)
    {
        Vector2? size = ugcType switch
        {
            UGCTypeStrings.WAYD => WAYD,
            UGCTypeStrings.Looks => Looks,
            UGCTypeStrings.MyHome => MyHome,
            UGCTypeStrings.ArtBooks => Artbooks,
            UGCTypeStrings.Movies => Movies,
            _ => null,
        };
        if (size is null)
            Log.Warning($"UgcNotificationSnapshotsConfig.GetDimensions - UgcType does not exist! ({ugcType})");
        return size ?? Vector2.Zero;
    }
}
