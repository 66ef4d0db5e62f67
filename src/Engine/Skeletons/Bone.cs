using System.Numerics;

namespace Engine.Skeletons;

/// <summary>
/// A bone of a skeleton, placed relative to its parent in world units. Values that code sets
/// remain until an animation or a reset overwrites them.
/// </summary>
public sealed class Bone
{
    private readonly Skeleton skeleton;

    internal Bone(Skeleton skeleton, BoneData data, Bone? parent)
    {
        this.skeleton = skeleton;
        Name = data.Name;
        Parent = parent;
        Pivot = new Vector2(data.X, data.Y);
        Setup = (Pivot - (parent?.Pivot ?? Vector2.Zero)) * skeleton.Scale;
        SetToSetupPose();
    }

    public string Name { get; }

    public Bone? Parent { get; }

    public float X
    {
        get;
        set => skeleton.Change(ref field, value);
    }

    public float Y
    {
        get;
        set => skeleton.Change(ref field, value);
    }

    /// <summary>The rotation in degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get;
        set => skeleton.Change(ref field, value);
    }

    public float ScaleX
    {
        get;
        set => skeleton.Change(ref field, value);
    }

    public float ScaleY
    {
        get;
        set => skeleton.Change(ref field, value);
    }

    /// <summary>The present position of the pivot, in the space of the skeleton's object.</summary>
    public Vector2 Position
    {
        get
        {
            skeleton.UpdatePose();
            return ToSkeleton.Translation;
        }
    }

    /// <summary>The position of the pivot while the figure is at rest, in units of the skeleton file.</summary>
    internal Vector2 Pivot { get; }

    internal Vector2 Setup { get; }

    internal Matrix3x2 ToSkeleton { get; private set; }

    internal int Users { get; set; }

    public void SetToSetupPose()
    {
        X = Setup.X;
        Y = Setup.Y;
        Rotation = 0f;
        ScaleX = 1f;
        ScaleY = 1f;
    }

    internal void Place(in Matrix3x2 root)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Rotation));
        ToSkeleton = new Matrix3x2(cos * ScaleX, sin * ScaleX, -sin * ScaleY, cos * ScaleY, X, Y) * (Parent?.ToSkeleton ?? root);
    }
}
