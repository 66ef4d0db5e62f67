namespace Vyx2.Rooms;

/// <summary>What all rooms have in common: how they are looked at, how they are stored, and the layers of their colliders.</summary>
public sealed class RoomConfig : ConfigAsset
{
    private static readonly StaticState<RoomConfig> Current = new(() => App.Resources.Load<RoomConfig>("Config/IsometricRoomConfig").Init());

    public static RoomConfig Instance => Current.Value;

    /// <summary>The pitch of the camera, in degrees.</summary>
    public float XAxisRotation
    {
        get;
        set => field = Math.Clamp(value, 0f, 90f);
    }

    /// <summary>How far the camera is turned to the left, in degrees.</summary>
    public float YAxisRotation
    {
        get;
        set => field = Math.Clamp(value, 0f, 90f);
    }

    /// <summary>The squared distance in the world from which a click is a drag.</summary>
    public float MinimumMouseDragDistance { get; set; } = 0.01f;

    /// <summary>The side of the square at a door in which an avatar arrives.</summary>
    public float SpawnAreaSize { get; set; } = 1f;

    /// <summary>The format in which rooms are written and the files of props are read.</summary>
    public int LatestSerializerVersion { get; set; } = 1;

    public string StaticLayerName { get; init; } = "VYX2 Generic 0";

    public string StaticNonInteractableLayerName { get; init; } = "VYX2 Generic 1";

    public string DynamicLayerName { get; init; } = "VYX2 Generic 2";

    public string DynamicNonInteractableLayerName { get; init; } = "VYX2 Generic 3";

    public string BoundsOnlyLayerName { get; init; } = "VYX2 Generic 4";

    public string GridLayerName { get; init; } = "VYX2 Generic 5";

    public int StaticLayer { get; private set; }

    public int StaticNonInteractableLayer { get; private set; }

    public int DynamicLayer { get; private set; }

    public int DynamicNonInteractableLayer { get; private set; }

    /// <summary>Of triggers.</summary>
    public int BoundsOnlyLayer { get; private set; }

    public int GridLayer { get; private set; }

    /// <summary>The layers of all that never moves.</summary>
    public int StaticMask => App.Layers.Mask(StaticLayerName, StaticNonInteractableLayerName);

    /// <summary>The layers that a camera needs to see a room.</summary>
    public int RoomMask => StaticMask | App.Layers.Mask(DynamicLayerName, DynamicNonInteractableLayerName, BoundsOnlyLayerName);

    private RoomConfig Init()
    {
        var layers = App.Layers;
        StaticLayer = layers.Number(StaticLayerName);
        StaticNonInteractableLayer = layers.Number(StaticNonInteractableLayerName);
        DynamicLayer = layers.Number(DynamicLayerName);
        DynamicNonInteractableLayer = layers.Number(DynamicNonInteractableLayerName);
        BoundsOnlyLayer = layers.Number(BoundsOnlyLayerName);
        GridLayer = layers.Number(GridLayerName);
        return this;
    }
}
