/*
 * Stores a room's limits, bounds, spawn point and music as plain settable values without
 * validating them; the default bounds span 40 by 40 around the origin, half the default width and
 * height of RoomBounds.
 */
using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Notes about a room for editing tools. The game does not read them.</summary>
public sealed class RoomInfo : ConfigAsset
{
    public int SoftLimit { get; set; } = 15;

    public int HardLimit { get; set; } = 20;

    public float LeftBound { get; set; } = -20f;

    public float BottomBound { get; set; } = -20f;

    public float RightBound { get; set; } = 20f;

    public float TopBound { get; set; } = 20f;

    public Vector3 SpawnPoint { get; set; }

    public string? AmbientMusic { get; set; }

    public float AmbientMusicVolume { get; set; }

    public bool LegacyNames { get; set; }

    public bool TestRoom { get; set; }

    public int LastId { get; set; }
}
