namespace Vyx2.Rooms;

/// <summary>Settings shared by all rooms: the camera angle, the storage format and the layers of their colliders.</summary>
public sealed class RoomConfig : ConfigAsset
{
    private static readonly StaticState<RoomConfig> Current = new(() => App.Resources.Load<RoomConfig>("Config/IsometricRoomConfig").Init());

    public static RoomConfig Instance => Current.Value;

    /// <summary>Downward angle of the camera in degrees.</summary>
    public float XAxisRotation
    {
        get;
        set => field = Math.Clamp(value, 0f, 90f);
    }

    /// <summary>Rotation of the camera to the left in degrees.</summary>
    public float YAxisRotation
    {
        get;
        set => field = Math.Clamp(value, 0f, 90f);
    }

    /// <summary>Squared distance in world units that the pointer must move before a click becomes a drag.</summary>
    public float MinimumMouseDragDistance { get; set; } = 0.01f;

    /// <summary>Side length of the square area at a door in which arriving avatars appear.</summary>
    public float SpawnAreaSize { get; set; } = 1f;

    /// <summary>Version of the format in which rooms are saved and prop files are read.</summary>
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

    /// <summary>Layer of triggers.</summary>
    public int BoundsOnlyLayer { get; private set; }

    public int GridLayer { get; private set; }

    /// <summary>Layers of all objects that never move.</summary>
    public int StaticMask => App.Layers.Mask(StaticLayerName, StaticNonInteractableLayerName);

    /// <summary>All layers that a camera must draw to show a room.</summary>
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
