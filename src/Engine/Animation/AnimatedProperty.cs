namespace Engine.Animation;

/// <summary>What a track changes on its object. A rectangle's position is that to its anchor.</summary>
public enum AnimatedProperty
{
    PositionX = 0,
    PositionY = 1,
    PositionZ = 2,

    /// <summary>Degrees about z.</summary>
    Rotation = 3,

    /// <summary>Across and up together.</summary>
    Scale = 4,
    ScaleX = 5,
    ScaleY = 6,

    /// <summary>Of the object's group, or else of its picture.</summary>
    Alpha = 7,

    /// <summary>On from 0.5.</summary>
    Active = 8,
    Sprite = 9,
}
