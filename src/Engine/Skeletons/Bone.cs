using System.Numerics;

namespace Engine.Skeletons;

/// <summary>Placed against its parent, in units of the world. What is written stays until an animation or a reset writes again.</summary>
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

    /// <summary>Degrees, counter-clockwise.</summary>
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

    /// <summary>Where the pivot is now, in the space of the skeleton's object.</summary>
    public Vector2 Position
    {
        get
        {
            skeleton.UpdatePose();
            return ToSkeleton.Translation;
        }
    }

    /// <summary>In the figure at rest, in the units of the file.</summary>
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
