namespace Engine.Skeletons;

/// <summary>How the pictures of a slot are cut and bent.</summary>
public sealed class SlotShape
{
    /// <summary>What lies above is cut off. Pictures go on beyond a cut, so that it leaves no seam.</summary>
    public float? Top { get; init; }

    public float? Bottom { get; init; }

    /// <summary>Outermost first.</summary>
    public Joint[] Joints { get; init; } = [];

    /// <summary>Makes the slot a cloth over two limbs: <see cref="Joints"/> bend its left side, these its right.</summary>
    public Joint[]? RightJoints { get; init; }

    /// <summary>Half the width of the strip in which a cloth passes from one limb to the other.</summary>
    public float Blend { get; init; }
}
