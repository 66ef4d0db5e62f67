namespace Vyx2.Avatars;

/// <summary>The tracks on which an avatar can play animations at the same time. A higher track overrides a lower one.</summary>
public enum TrackType
{
    Default = 0,
    Mouth = 1,
    Eyes = 2,
    Eyebrows = 3,
    Carriable = 4,
}
