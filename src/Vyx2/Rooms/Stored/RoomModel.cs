using System.Numerics;
using Vyx2.Core;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>A room as a document: the scene that it stands in and the props that were put into it.</summary>
[StoredName("IsometricRoom.Model.RoomModel")]
public sealed class RoomModel : UGCModel
{
    private const int Unknown = -1;

    public string? Name;

    /// <summary>The name of the scene. The oldest rooms have none and consist of their props.</summary>
    public string? Template;

    public float LeftBound;
    public float RightBound;
    public float TopBound;
    public float BottomBound;

    /// <summary>For a scene that has no marker of its own.</summary>
    public Vector3 SpawnPoint;

    public string? AmbientMusic;
    public float AmbientMusicVolume;

    [NonSerialized]
    private int? highestPropId;

    /// <summary>-1 for a room that never had a prop. The id of a prop that was removed is not given again.</summary>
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
