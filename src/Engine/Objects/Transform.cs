using System.Numerics;

namespace Engine;

/// <summary>The position, rotation and scale of an object, and its place in the tree of objects.</summary>
public class Transform : Component
{
    private static readonly List<Transform> NoChildren = [];

    private List<Transform>? children;
    private Transform? parent;
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 localToWorld;
    private bool isStale = true;
    private int placements;
    private int seenPlacements;

    public Transform? Parent
    {
        get => parent;
        set => SetParent(value);
    }

    public IReadOnlyList<Transform> Children => children ?? NoChildren;

    public int ChildCount => children?.Count ?? 0;

    public Transform Root => parent?.Root ?? this;

    /// <summary>The position among the children of the same parent. Values out of range move the object to the first or last place.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            value = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings.IndexOf(this) == value)
                return;

            siblings.Remove(this);
            siblings.Insert(value, this);
            App.Stage.MarkStructureChanged();
            parent?.SceneObject.Notify(ComponentHooks.ChildrenChanged);
        }
    }

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (value == localPosition)
                return;

            localPosition = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (value == localRotation)
                return;

            localRotation = value;
            Invalidate();
        }
    }

    /// <summary>The rotation in degrees about x, y and z; see <see cref="Maths.FromEuler"/>.</summary>
    public Vector3 LocalEuler
    {
        get => Maths.ToEuler(localRotation);
        set => LocalRotation = Maths.FromEuler(value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (value == localScale)
                return;

            localScale = value;
            Invalidate();
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = parent?.WorldToLocalPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => parent is null ? localRotation : parent.Rotation * localRotation;
        set => LocalRotation = parent is null ? value : Quaternion.Inverse(parent.Rotation) * value;
    }

    public Vector3 Euler
    {
        get => Maths.ToEuler(Rotation);
        set => Rotation = Maths.FromEuler(value);
    }

    /// <summary>
    /// The scale of this object and all its parents together. It is only approximate if one of
    /// them is rotated below an unevenly scaled parent.
    /// </summary>
    public Vector3 WorldScale
    {
        get => parent is null ? localScale : parent.WorldScale * localScale;
        internal set => LocalScale = parent is null ? value : Divide(value, parent.WorldScale);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return localToWorld;
        }
    }

    /// <summary>True after any change of the position, rotation or scale of this object or a parent, until code sets it to false.</summary>
    public bool HasChanged
    {
        get
        {
            Refresh();
            return placements != seenPlacements;
        }
        set
        {
            Refresh();
            seenPlacements = value ? placements - 1 : placements;
        }
    }

    internal Scene? RootScene { get; private set; }

    internal bool IsParentActive => parent?.SceneObject.ActiveInHierarchy ?? RootScene!.IsLive;

    private List<Transform> Siblings => parent is null ? RootScene!.RootList : parent.children!;

    public void SetParent(Transform? newParent, bool keepWorldPlacement = true)
    {
        if (newParent == parent)
            return;

        for (var at = newParent; at is not null; at = at.parent)
        {
            if (at == this)
                throw new ArgumentException($"{this} cannot hang below itself.");
        }

        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        var scene = SceneObject.Scene;
        var oldParent = parent;
        Siblings.Remove(this);
        Hang(newParent, scene);
        newParent?.SceneObject.Notify(ComponentHooks.ChildrenChanged);
        Invalidate();
        if (keepWorldPlacement)
        {
            Position = position;
            Rotation = rotation;
            WorldScale = scale;
        }

        App.Stage.MarkStructureChanged();
        SceneObject.UpdateActivity();
        oldParent?.SceneObject.Notify(ComponentHooks.ChildrenChanged);
    }

    /// <summary>Finds a child by its name, or a deeper object by names joined with "/".</summary>
    public Transform? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in Children)
        {
            if (child.Name == name)
                return slash < 0 ? child : child.Find(path[(slash + 1)..]);
        }

        return null;
    }

    public bool IsChildOf(Transform other)
    {
        for (var at = this; at is not null; at = at.parent)
        {
            if (at == other)
                return true;
        }

        return false;
    }

    public Vector3 LocalToWorldPoint(Vector3 point) => Vector3.Transform(point, LocalToWorld);

    /// <summary>
    /// Converts a point from the world. The steps are undone one by one, so that a scale of 0
    /// gives 0 instead of an invalid number.
    /// </summary>
    public Vector3 WorldToLocalPoint(Vector3 point)
    {
        var inParent = parent?.WorldToLocalPoint(point) ?? point;
        return Divide(Vector3.Transform(inParent - LocalPosition, Quaternion.Inverse(localRotation)), localScale);
    }

    /// <summary>Rotates a direction from the object's own space into the world; its length stays the same.</summary>
    public Vector3 LocalToWorldDirection(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public Vector3 WorldToLocalDirection(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    /// <summary>Calls the method for each present child, even if it adds or removes some.</summary>
    internal void VisitChildren(Action<Transform> visit) => children?.Visit(visit);

    internal void PlaceFirst(Transform? newParent, Scene scene) => Hang(newParent, scene);

    /// <summary>Copies position, rotation and scale from another transform, relative to the parent.</summary>
    internal virtual void TakePlacement(Transform other)
    {
        localPosition = other.localPosition;
        localRotation = other.localRotation;
        localScale = other.localScale;
        Invalidate();
    }

    internal void MoveToScene(Scene scene)
    {
        RootScene!.RootList.Remove(this);
        RootScene = scene;
        scene.RootList.Add(this);
        App.Stage.MarkStructureChanged();
        SceneObject.UpdateActivity();
    }

    internal void Detach()
    {
        Siblings.Remove(this);
        if (parent is { IsDestroyed: false, SceneObject.IsDying: false })
            parent.SceneObject.Notify(ComponentHooks.ChildrenChanged);
    }

    internal void TakePlaceOf(Transform other)
    {
        var siblings = other.Siblings;
        siblings[siblings.IndexOf(other)] = this;
        (parent, RootScene) = (other.parent, other.RootScene);
        children = other.children;
        other.children = null;
        foreach (var child in Children)
            child.parent = this;

        localRotation = other.localRotation;
        localScale = other.localScale;
        Invalidate();
        foreach (var child in Children)
            child.Invalidate();
        LocalPosition = other.localPosition;
        App.Stage.MarkStructureChanged();
    }

    /// <summary>Marks the computed placement of this object and all objects below it as out of date.</summary>
    protected internal void Invalidate()
    {
        if (isStale)
            return;

        isStale = true;
        OnInvalidated();
        App.Current?.Stage.MarkChanged();
        for (var i = 0; i < ChildCount; i++)
            children![i].Invalidate();
    }

    protected virtual void OnInvalidated()
    {
    }

    /// <summary>Computes values that depend on the parent, which is already up to date.</summary>
    protected virtual void OnRefresh()
    {
    }

    protected void Refresh()
    {
        if (!isStale)
            return;

        parent?.Refresh();
        isStale = false;
        OnRefresh();
        var local = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = LocalPosition;
        localToWorld = parent is null ? local : local * parent.localToWorld;
        placements++;
    }

    protected override void Release()
    {
    }

    private static Vector3 Divide(Vector3 value, Vector3 by) => new(
        by.X == 0f ? 0f : value.X / by.X,
        by.Y == 0f ? 0f : value.Y / by.Y,
        by.Z == 0f ? 0f : value.Z / by.Z);

    private void Hang(Transform? newParent, Scene scene)
    {
        parent = newParent;
        if (newParent is null)
        {
            RootScene = scene;
            scene.RootList.Add(this);
            return;
        }

        RootScene = null;
        (newParent.children ??= []).Add(this);
    }
}
