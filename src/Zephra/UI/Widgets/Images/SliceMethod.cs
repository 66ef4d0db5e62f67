namespace Zephra.UI;

public enum SliceMethod
{
    /// <summary>Stretches only the middle of the sprite, between two ends that keep their proportions.</summary>
    SlicedIn3 = 0,

    /// <summary>Draws the sprite as the type of the image says.</summary>
    SlicedIn9 = 1,
}
