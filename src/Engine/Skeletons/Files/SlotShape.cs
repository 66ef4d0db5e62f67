namespace Engine.Skeletons;

/// <summary>How the pictures of a slot are cut and bent.</summary>
public sealed class SlotShape
{
    /// <summary>The height above which pictures are cut off. They continue beyond the cut, so that no seam shows.</summary>
    public float? Top { get; init; }

    public float? Bottom { get; init; }

    /// <summary>The joints at which the pictures bend, the outermost first.</summary>
    public Joint[] Joints { get; init; } = [];

    /// <summary>The joints of the right side, if the slot is a cloth over two limbs; <see cref="Joints"/> then bends only the left side.</summary>
    public Joint[]? RightJoints { get; init; }

    /// <summary>Half the width of the strip in which a cloth changes from following one limb to following the other.</summary>
    public float Blend { get; init; }
}
