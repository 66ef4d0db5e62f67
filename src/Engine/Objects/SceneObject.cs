using System.Collections;

using Engine.UI;

namespace Engine;

/// <summary>An object of a scene. It has a name, a place in the tree of objects, and components.</summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> components = [];
    private CancellationTokenSource? lifetime;
    private CancellationTokenSource? activity;
    private Transform transform;
    private bool activeSelf;
    private int layer;
    private ComponentHooks heard;

    /// <summary>Creates an object below the given parent, or at the root of the active scene.</summary>
    public SceneObject(string name = "", Transform? parent = null, bool rect = false, bool active = true)
        : this(name, parent, App.Scenes.Active, rect) => Announce(active);

    /// <summary>Creates an inactive object. Its parent is not notified before <see cref="Announce"/>.</summary>
    internal SceneObject(string name, Transform? parent, Scene scene, bool rect)
    {
        Name = name;
        transform = rect ? new RectTransform() : new Transform();
        components.Add(transform);
        transform.Attach(this);
        transform.PlaceFirst(parent, scene);
        if (parent is not null)
            layer = parent.SceneObject.Layer;
    }

    public Transform Transform
    {
        get
        {
            ThrowIfDestroyed();
            return transform;
        }
    }

    /// <summary>The scene that contains the object. The object is destroyed when the scene is unloaded.</summary>
    public Scene Scene => transform.Root.RootScene!;

    public string Tag { get; set; } = "";

    /// <summary>A number from 0 to 31 by which cameras and queries select objects.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (value == layer)
                return;

            ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)value, 31u, nameof(value));
            layer = value;
            App.Stage.MarkStructureChanged();
        }
    }

    public bool ActiveSelf => activeSelf;

    public bool ActiveInHierarchy { get; private set; }

    public IReadOnlyList<Component> Components => components;

    /// <summary>The position of the object in the depth-first order of all objects; see <see cref="Drawing.Stage"/>.</summary>
    internal int HierarchyIndex { get; set; }

    /// <summary>The layout group that arranges the children of this object and must know when one of them changes.</summary>
    internal LayoutGroup? LayoutGroup { get; set; }

    public CancellationToken Lifetime
    {
        get
        {
            if (IsDestroyed)
                return new CancellationToken(canceled: true);

            lifetime ??= new CancellationTokenSource();
            return lifetime.Token;
        }
    }

    public void SetActive(bool active)
    {
        ThrowIfDestroyed();
        if (active == activeSelf)
            return;

        activeSelf = active;
        UpdateActivity();
        App.Layout.MarkForRebuild(transform as RectTransform);
    }

    public T AddComponent<T>()
        where T : Component, new() => (T)Add(new T());

    public Component AddComponent(Type type) => Add((Component)Activator.CreateInstance(type, nonPublic: true)!);

    public Routine StartRoutine(IEnumerator steps)
    {
        if (!ActiveInHierarchy)
            throw new InvalidOperationException($"{this} is not active and cannot run a routine.");

        activity ??= new CancellationTokenSource();
        return new Routine(steps, activity.Token);
    }

    /// <summary>Replaces the object's plain transform with a <see cref="RectTransform"/>, unless it has one.</summary>
    public RectTransform MakeRect()
    {
        if (Transform is RectTransform present)
            return present;

        var plain = transform;
        var rect = new RectTransform();
        components[components.IndexOf(plain)] = rect;
        transform = rect;
        rect.Attach(this);
        rect.TakePlaceOf(plain);
        return rect;
    }

    /// <summary>Notifies the parent of the new object and activates the object if asked to.</summary>
    internal void Announce(bool active)
    {
        transform.Parent?.SceneObject.Notify(ComponentHooks.ChildrenChanged);
        activeSelf = active;
        UpdateActivity();
    }

    /// <summary>Calls the method for each present component, even if it adds or removes some.</summary>
    internal void VisitComponents<TState>(TState state, Action<Component, TState> visit) => components.Visit(state, visit);

    internal void Forget(Component component)
    {
        components.Remove(component);
        heard = ComponentHooks.None;
        foreach (var left in components)
            heard |= left.Hooks;
        App.Stage.MarkStructureChanged();
    }

    /// <summary>Calls a hook on all components that override it.</summary>
    internal void Notify(ComponentHooks hook)
    {
        if (!Listens(hook))
            return;

        for (var i = 0; i < components.Count; i++)
        {
            if (components[i].IsCreated && (components[i].Hooks & hook) != 0)
                components[i].Call(hook);
        }
    }

    internal bool Listens(ComponentHooks hook) => (heard & hook) != 0;

    /// <summary>Updates whether the object is active: first tells its own components, then its children.</summary>
    internal void UpdateActivity()
    {
        var active = activeSelf && transform.IsParentActive;
        if (active == ActiveInHierarchy)
            return;

        ActiveInHierarchy = active;
        App.Stage.MarkStructureChanged();
        if (active)
            (transform as RectTransform)?.QueueChange();
        if (!active)
        {
            Cancel(activity);
            activity = null;
        }

        components.Visit(static component => component.UpdateIsOn());
        transform.VisitChildren(static child =>
        {
            if (child.IsAlive())
                child.SceneObject.UpdateActivity();
        });
    }

    protected override void Release()
    {
        activeSelf = false;
        UpdateActivity();
        foreach (var component in components.ToArray())
        {
            if (component != transform)
                component.DestroyNow();
        }

        foreach (var child in transform.Children.ToArray())
            child.SceneObject.DestroyNow();

        transform.Detach();
        transform.DestroyNow();
        Cancel(lifetime);
    }

    /// <summary>Cancels everything that waits for this token. An error in cancelled code is logged and does not stop the destruction.</summary>
    private void Cancel(CancellationTokenSource? source)
    {
        try
        {
            source?.Cancel();
        }
        catch (AggregateException e)
        {
            Log.Exception(e, $"{this} could not end all that waited with it");
        }
    }

    private Component Add(Component component)
    {
        ThrowIfDestroyed();
        if (component is Transform)
            throw new ArgumentException("An object has one transform from its beginning; use MakeRect for a rectangle.");

        components.Add(component);
        heard |= component.Hooks;
        component.Attach(this);
        App.Stage.MarkStructureChanged();
        component.UpdateIsOn();
        (transform as RectTransform)?.QueueChange();
        return component;
    }
}
