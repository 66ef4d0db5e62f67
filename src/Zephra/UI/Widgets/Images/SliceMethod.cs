namespace Zephra.UI;

public enum SliceMethod
{
    /// <summary>Stretches only the middle of the sprite, between two ends that keep their proportions.</summary>
    SlicedIn3 = 0,

    /// <summary>Leaves it to the type of the image.</summary>
    SlicedIn9 = 1,
}
