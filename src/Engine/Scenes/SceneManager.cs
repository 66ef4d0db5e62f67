namespace Engine;

/// <summary>Loads and unloads scenes, and finds objects in the loaded ones.</summary>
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

    /// <summary>Raised when the objects of a scene have been created.</summary>
    public event Action<Scene>? Loaded;

    public event Action<Scene>? Unloaded;

    /// <summary>Raised with the previous and the new active scene.</summary>
    public event Action<Scene, Scene>? ActiveChanged;

    public ISceneSource? Source { get; set; }

    /// <summary>The loaded scenes in the order in which they were loaded.</summary>
    public IReadOnlyList<Scene> All => loaded;

    /// <summary>The scene to which new objects without a parent are added.</summary>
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

    /// <summary>The scene for templates. Its objects are never active; they only serve to make copies.</summary>
    internal Scene Templates { get; }

    /// <summary>The scene for objects that must outlive the scene they came from.</summary>
    public Scene Kept { get; }

    /// <summary>The names of all scenes in the program's content, loaded or not.</summary>
    public IReadOnlyList<string> Names => Source?.Names ?? [];

    public bool Has(string name) => Names.Contains(name);

    public Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>Loads a scene from the program's content in addition to the loaded ones. This takes at least one frame.</summary>
    /// <param name="name">The name of the scene.</param>
    /// <param name="becomesActive">Whether it is the active scene as soon as its components start, so that what they create belongs to it.</param>
    public SceneLoad Load(string name, bool becomesActive = false) => Load(name, Has(name) ? Source : null, becomesActive);

    /// <summary>Loads a scene from another source than the program's content.</summary>
    /// <inheritdoc cref="Load(string, bool)"/>
    public SceneLoad Load(string name, ISceneSource? source, bool becomesActive = false)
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
                var scene = Build(name, source, becomesActive);
                await App.Loop.NextFrame();
                load.Finish(scene);
            }
            catch (Exception e)
            {
                load.Fail(e);
            }
        }
    }

    /// <summary>Destroys the scene's objects at the end of the frame. Does nothing if the scene is not loaded.</summary>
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

    /// <summary>Unloads the scene with the given name; if there are several, the one loaded last.</summary>
    public Task Unload(string name) => loaded.FindLast(scene => scene.Name == name) is { } scene ? Unload(scene) : Task.CompletedTask;

    /// <summary>Keeps an object and everything below it when its scene is unloaded.</summary>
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

    /// <summary>Finds the first active object with the given name.</summary>
    public SceneObject? FindByName(string name) => FindAll<Transform>().Find(transform => transform.Name == name)?.SceneObject;

    private IEnumerable<Transform> RootsInDrawOrder() => loaded.Append(Kept).SelectMany(scene => scene.RootList);

    internal void DestroyAll()
    {
        foreach (var scene in loaded.Append(Kept).Append(Templates).ToArray())
            Clear(scene);
    }

    private static void Clear(Scene scene)
    {
        // Destroying one object may destroy others of the list.
        foreach (var root in scene.RootList.ToArray())
            root.OrNull()?.SceneObject.DestroyNow();
    }

    private Scene Build(string name, ISceneSource source, bool becomesActive)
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
            // While the new objects were created, their code may have made another scene active.
            if (active == scene)
                active = before;
        }

        if (becomesActive)
            Active = scene;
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
