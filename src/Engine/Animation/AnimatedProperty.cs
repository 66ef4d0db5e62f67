namespace Engine.Animation;

/// <summary>The property that an animation track changes. For a RectTransform, the position is relative to its anchor.</summary>
public enum AnimatedProperty
{
    PositionX = 0,
    PositionY = 1,
    PositionZ = 2,

    /// <summary>Rotation about the z axis, in degrees.</summary>
    Rotation = 3,

    /// <summary>Width and height scaled by the same factor.</summary>
    Scale = 4,
    ScaleX = 5,
    ScaleY = 6,

    /// <summary>The opacity of the object's CanvasGroup, or without one, of its picture.</summary>
    Alpha = 7,

    /// <summary>Whether the object is active; a value of 0.5 or more means yes.</summary>
    Active = 8,
    Sprite = 9,
}
