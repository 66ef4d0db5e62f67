namespace Vyx2.Avatars;

/// <summary>What an avatar can do at the same time. A higher track wins over a lower one.</summary>
public enum TrackType
{
    Default = 0,
    Mouth = 1,
    Eyes = 2,
    Eyebrows = 3,
    Carriable = 4,
}
