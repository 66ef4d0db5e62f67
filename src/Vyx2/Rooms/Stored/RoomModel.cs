using System.Numerics;
using Vyx2.Core;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>The stored data of a room: the name of its scene, and the props that were added to it.</summary>
[StoredName("IsometricRoom.Model.RoomModel")]
public sealed class RoomModel : UGCModel
{
    private const int Unknown = -1;

    public string? Name;

    /// <summary>Name of the scene. Rooms in the oldest format have none and consist only of props.</summary>
    public string? Template;

    public float LeftBound;
    public float RightBound;
    public float TopBound;
    public float BottomBound;

    /// <summary>Where avatars appear if the scene contains no <see cref="SpawnPoint"/> component.</summary>
    public Vector3 SpawnPoint;

    public string? AmbientMusic;
    public float AmbientMusicVolume;

    [NonSerialized]
    private int? highestPropId;

    /// <summary>Highest prop id that was ever used in the room, or -1 if there was none. Ids of removed props are not used again.</summary>
    public int HighestPropId
    {
        get => (highestPropId ??= Elements?.OfType<PropModel>().Max(prop => (int?)prop.Id)) ?? Unknown;
        set => highestPropId = value == Unknown ? null : value;
    }

    public override int GetLatestVersion() => 1;

    public void AddProp(PropModel prop)
    {
        prop.Id = ++HighestPropId;
        (Elements ??= []).Add(prop);
    }
}
