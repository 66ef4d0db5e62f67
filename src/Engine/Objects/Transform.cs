using System.Numerics;

namespace Engine;

/// <summary>An object's place in the world and in the tree.</summary>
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

    /// <summary>Where the object stands among its siblings. Out of range means first or last.</summary>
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

    /// <summary>Degrees about x, y and z; see <see cref="Maths.FromEuler"/>.</summary>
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

    /// <summary>The scale that all parents together leave; exact while none of them is turned against a stretched one.</summary>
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

    /// <summary>Set by any change of placement, a parent's included; cleared only by code.</summary>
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
        NotifyParentChanged();
    }

    /// <summary>Finds a child by name, or by names joined with "/".</summary>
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

    /// <summary>Undoes the placement step by step, so that a scale of 0 gives 0 and never a broken number.</summary>
    public Vector3 WorldToLocalPoint(Vector3 point)
    {
        var inParent = parent?.WorldToLocalPoint(point) ?? point;
        return Divide(Vector3.Transform(inParent - LocalPosition, Quaternion.Inverse(localRotation)), localScale);
    }

    /// <summary>Turns a direction into the world's; its length stays.</summary>
    public Vector3 LocalToWorldDirection(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public Vector3 WorldToLocalDirection(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    /// <summary>Calls for each child that there is now.</summary>
    internal void VisitChildren(Action<Transform> visit) => children?.Visit(visit);

    internal void PlaceFirst(Transform? newParent, Scene scene) => Hang(newParent, scene);

    /// <summary>Stands in its parent as the other one does in its own.</summary>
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

    /// <summary>Marks the placement of this object and all below it as unknown.</summary>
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

    /// <summary>Works out what depends on the parent; the parent itself is up to date.</summary>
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

    private void NotifyParentChanged()
    {
        SceneObject.Notify(ComponentHooks.ParentChanged);
        for (var i = 0; i < ChildCount; i++)
            children![i].NotifyParentChanged();
    }
}
