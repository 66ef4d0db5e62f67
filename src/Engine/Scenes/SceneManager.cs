namespace Engine;

/// <summary>The scenes that are loaded, and the ways in and out.</summary>
public sealed class SceneManager
{
    private readonly List<Scene> loaded = [];
    private int lastHandle;
    private Scene active;

    public SceneManager()
    {
        active = Add("");
        Kept = new Scene("kept across scenes", ++lastHandle);
        Templates = new Scene("templates", ++lastHandle, isLive: false);
    }

    /// <summary>Raised when the objects of a scene have been made.</summary>
    public event Action<Scene>? Loaded;

    public event Action<Scene>? Unloaded;

    /// <summary>Raised with the previous and the next scene.</summary>
    public event Action<Scene, Scene>? ActiveChanged;

    public ISceneSource? Source { get; set; }

    /// <summary>Loaded scenes in the order of their loading.</summary>
    public IReadOnlyList<Scene> All => loaded;

    /// <summary>New objects without a parent go to this scene.</summary>
    public Scene Active
    {
        get => active;
        set
        {
            if (value == active)
                return;
            if (!loaded.Contains(value))
                throw new ArgumentException($"{value} is not loaded.");

            var previous = active;
            active = value;
            Receivers.Tell(ActiveChanged, receiver => receiver(previous, value));
        }
    }

    /// <summary>Holds the trees that are copied and never live themselves.</summary>
    internal Scene Templates { get; }

    /// <summary>Holds what outlives its scene.</summary>
    public Scene Kept { get; }

    /// <summary>The scenes of the build, loaded or not.</summary>
    public IReadOnlyList<string> Names => Source?.Names ?? [];

    public bool Has(string name) => Names.Contains(name);

    public Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>Loads a scene of the build beside the others; it takes at least a frame.</summary>
    public SceneLoad Load(string name) => Load(name, Has(name) ? Source : null);

    /// <summary>Loads a scene that is no part of the build.</summary>
    public SceneLoad Load(string name, ISceneSource? source)
    {
        var load = new SceneLoad();
        _ = Run();
        return load;

        async Task Run()
        {
            try
            {
                if (source is null)
                    throw new ArgumentException($"The build has no scene \"{name}\".");

                await App.Loop.NextFrame();
                load.Progress = 0.5f;
                var scene = Build(name, source);
                await App.Loop.NextFrame();
                load.Finish(scene);
            }
            catch (Exception e)
            {
                load.Fail(e);
            }
        }
    }

    /// <summary>Destroys the scene's objects at the end of the frame; a scene that is not loaded needs nothing.</summary>
    public async Task Unload(Scene scene)
    {
        if (!loaded.Contains(scene))
            return;

        await App.Loop.EndOfFrame();
        if (!loaded.Remove(scene))
            return;

        Clear(scene);
        scene.IsLoaded = false;
        if (loaded.Count == 0)
            Add("");
        if (active == scene)
            Active = loaded[^1];
        Receivers.Tell(Unloaded, receiver => receiver(scene));
    }

    /// <summary>Unloads the scene that was loaded last under a name.</summary>
    public Task Unload(string name) => loaded.FindLast(scene => scene.Name == name) is { } scene ? Unload(scene) : Task.CompletedTask;

    /// <summary>Lets an object, with all below it, outlive its scene.</summary>
    public void Keep(SceneObject sceneObject)
    {
        if (sceneObject.Transform.Parent is not null)
            sceneObject.Transform.SetParent(null);
        sceneObject.Transform.MoveToScene(Kept);
    }

    public void Move(SceneObject root, Scene scene) => root.Transform.MoveToScene(scene);

    public T? Find<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var root in LiveRoots())
        {
            if (root.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    public List<T> FindAll<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in LiveRoots())
            root.CollectInChildren(found, includeInactive);
        return found;
    }

    public SceneObject? FindByTag(string tag) => FindAll<Transform>().Find(transform => transform.SceneObject.Tag == tag)?.SceneObject;

    /// <summary>The first active object of that name.</summary>
    public SceneObject? FindByName(string name) => FindAll<Transform>().Find(transform => transform.Name == name)?.SceneObject;

    private IEnumerable<Transform> RootsInDrawOrder() => loaded.Append(Kept).SelectMany(scene => scene.RootList);

    internal void DestroyAll()
    {
        foreach (var scene in loaded.Append(Kept).Append(Templates).ToArray())
            Clear(scene);
    }

    private static void Clear(Scene scene)
    {
        // One object may take another with it.
        foreach (var root in scene.RootList.ToArray())
            root.OrNull()?.SceneObject.DestroyNow();
    }

    private Scene Build(string name, ISceneSource source)
    {
        var scene = Add(name);
        var before = active;
        active = scene;
        try
        {
            source.Build(name);
        }
        catch
        {
            loaded.Remove(scene);
            Clear(scene);
            throw;
        }
        finally
        {
            // The new objects may have chosen another scene as they woke up.
            if (active == scene)
                active = before;
        }

        Receivers.Tell(Loaded, receiver => receiver(scene));
        return scene;
    }

    private Scene Add(string name)
    {
        var scene = new Scene(name, ++lastHandle) { IsLoaded = true };
        loaded.Add(scene);
        return scene;
    }

    private List<SceneObject> LiveRoots() => [.. RootsInDrawOrder().Select(root => root.SceneObject)];
}
