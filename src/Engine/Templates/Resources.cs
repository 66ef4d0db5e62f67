using System.Collections.Concurrent;
using Engine.Audio;
using Engine.Drawing;
using Engine.Skeletons;
using Engine.Storage;
using Engine.Text;

namespace Engine;

/// <summary>
/// Loads the content that comes with the program. Paths are relative to the content folder,
/// and the file extension may be left out. Each file is read once and then shared. Any thread
/// may load files, but scene objects can only be created on the main thread.
/// </summary>
public sealed class Resources
{
    /// <summary>Top folders whose subfolders only sort the files. These subfolders may be left out of a path.</summary>
    private static readonly string[] SortedFolders = ["config", "layouts", "templates"];

    private readonly Folder folder;
    private readonly List<Reader> readers;
    private readonly List<Func<Type, string, object?>> resolvers = [];
    private readonly ConcurrentDictionary<(string Name, Type Kind), Lazy<object>> loaded = new();
    private readonly ConcurrentDictionary<string, string> topFolders = new();

    /// <summary>The file found for each path. Some resources are requested in every frame, which must not access the disk.</summary>
    private readonly ConcurrentDictionary<(Type Type, string Path), (Reader Reader, string Name)> places = new();

    public Resources(string folder)
        : this(folder, [])
    {
        Register(".json", Template.Read);
        Register(".json", ConfigFile.Read);
        Register(".json", MaterialFile.Read);
        foreach (var ending in (ReadOnlySpan<string>)[".svg", ".png", ".jpg"])
        {
            Register(ending, file => Texture.DecodeContent(file.ReadBytes(), file.ShortName));
            Register(ending, file => SpriteFile.Read(file, file.Source.Load<Texture>(file.Name)));
        }

        foreach (var ending in (ReadOnlySpan<string>)[".wav", ".json"])
            Register(ending, file => AudioClip.Decode(file.ReadBytes(), file.ShortName));
        foreach (var ending in (ReadOnlySpan<string>)[".txt", ".json"])
        {
            Register(ending, file => file.ReadText());
            Register(ending, file => new TextAsset(file.ReadBytes(), file.ShortName));
        }

        Register(SkeletonFile.Ending, SkeletalJsonAsset.Read);
        Register(".bytes", file => new TextAsset(file.ReadBytes(), file.ShortName));

        AddResolver(static (type, key) => type == typeof(MixerGroup) ? App.Audio.FindGroup(key) : type == typeof(Font) ? App.Fonts.Get(key) : null);
    }

    private Resources(string folder, List<Reader> readers) => (this.folder, this.readers) = (new Folder(folder), readers);

    /// <summary>
    /// Sets how files with the given extension are read as objects of a type. If files with
    /// several extensions exist, the extension registered first wins.
    /// </summary>
    public void Register<T>(string ending, Func<ResourceFile, T> read)
        where T : class => readers.Add(new Reader(typeof(T), ending, read));

    /// <summary>
    /// Adds a function that looks up references in files before the content folder is searched.
    /// It returns null for keys that it does not know.
    /// </summary>
    public void AddResolver(Func<Type, string, object?> resolve) => resolvers.Add(resolve);

    /// <summary>
    /// Returns the content of another folder, read in the same ways. References in its files
    /// still lead to the program's own content.
    /// </summary>
    public Resources In(string otherFolder) => new(otherFolder, readers);

    /// <summary>Whether a file exists. The path must include the extension.</summary>
    public bool Has(string file) => folder.TryPathOf(Spell(file), out _) && Locate(Spell(file)) is not null;

    /// <summary>Whether a file can contain an object of the given type, judging by its extension.</summary>
    public bool CanHold(string file, Type type) =>
        ReadersOf(IsPartOfTree(type) ? typeof(Template) : type).Any(reader => file.EndsWith(reader.Ending, StringComparison.Ordinal));

    /// <summary>Destroys all templates loaded so far. Copies made of them remain.</summary>
    public void DestroyTemplates()
    {
        foreach (var entry in loaded.Values)
        {
            if (entry.IsValueCreated && entry.Value is Template template)
                template.DestroyNow();
        }
    }

    /// <summary>Loads the resource with the given path, or throws an exception that names the path.</summary>
    public T Load<T>(string path)
        where T : class => Find<T>(path) ?? throw new DamagedContentException(path, $"there is no such {typeof(T).Name}.");

    /// <summary>Loads the resource with the given path, or returns null if there is no such file.</summary>
    public T? Find<T>(string path)
        where T : class => (T?)Find(typeof(T), path);

    /// <summary>Returns a resource only if it is already loaded, without access to the disk.</summary>
    public object? FindLoaded(Type type, string file)
    {
        foreach (var reader in ReadersOf(type))
        {
            if (loaded.TryGetValue((file, reader.Type), out var entry) && entry is { IsValueCreated: true, Value: var resource } && resource.IsAlive())
                return resource;
        }

        return null;
    }

    /// <summary>Loads all resources of a type in a folder and its subfolders, sorted by name.</summary>
    public List<T> LoadAll<T>(string path)
        where T : class
    {
        if (IsPartOfTree(typeof(T)))
            return [.. LoadAll<Template>(path).Select(template => template.Root.As(typeof(T))).OfType<T>()];

        var found = new List<T>();
        var files = PlacesOf(Spell(path)).Select(folder.PathOf).Where(Directory.Exists)
            .SelectMany(place => Directory.EnumerateFiles(place, "*", SearchOption.AllDirectories));
        foreach (var file in files.Order(StringComparer.Ordinal))
        {
            var name = Path.GetRelativePath(folder.Root, file).Replace('\\', '/');
            var reader = ReadersOf(typeof(T)).FirstOrDefault(reader => name.EndsWith(reader.Ending, StringComparison.Ordinal));
            if (reader is not null && Load(reader, name, file) is T resource)
                found.Add(resource);
        }

        return found;
    }

    /// <summary>Returns the asset that a file refers to by its key.</summary>
    public object Resolve(Type type, string key)
    {
        foreach (var resolve in resolvers)
        {
            if (resolve(type, key) is { } found)
                return found;
        }

        return Find(type, key) ?? throw new ArgumentException($"There is no {type.Name} \"{key}\".");
    }

    /// <summary>Loads the resource with the given path, or returns null if there is no such file.</summary>
    public object? Find(Type type, string path)
    {
        if (IsPartOfTree(type))
            return Find(typeof(Template), path) is Template template ? template.Root.As(type) : null;

        if (!places.TryGetValue((type, path), out var place))
        {
            if (Search(type, Spell(path)) is not { } found)
                return null;

            place = places[(type, path)] = found;
        }

        var resource = Load(place.Reader, place.Name, folder.PathOf(place.Name));
        return type.IsInstanceOfType(resource)
            ? resource
            : throw new DamagedContentException(place.Name, $"holds a {resource.GetType().Name} where a {type.Name} is wanted.");
    }

    private (Reader Reader, string Name)? Search(Type type, string path)
    {
        foreach (var reader in ReadersOf(type))
        {
            if (Locate(path.EndsWith(reader.Ending, StringComparison.Ordinal) ? path : path + reader.Ending) is { } name)
                return (reader, name);
        }

        return null;
    }

    /// <summary>
    /// Corrects capital letters in the name of a path's top folder. Some code writes capitals that the folder does
    /// not have; this must work on every system, and must not load a second copy on systems that ignore case.
    /// </summary>
    private string Spell(string path)
    {
        var end = path.IndexOf('/');
        if (end < 0)
            return path;

        var top = path[..end];
        if (!topFolders.TryGetValue(top, out var spelled) && Directory.Exists(folder.Root))
        {
            spelled = Directory.EnumerateDirectories(folder.Root).Select(Path.GetFileName)
                .FirstOrDefault(name => top.Equals(name, StringComparison.OrdinalIgnoreCase));
            if (spelled is not null)
                topFolders[top] = spelled;
        }

        return spelled + path[(spelled is null ? 0 : end)..];
    }

    private string? Locate(string file) => PlacesOf(file).FirstOrDefault(place => File.Exists(folder.PathOf(place)));

    private IEnumerable<string> PlacesOf(string path)
    {
        yield return path;
        if (path.Split('/', 2) is not [var top, var rest] || !SortedFolders.Contains(top) || !Directory.Exists(folder.PathOf(top)))
            yield break;

        foreach (var sorting in Directory.EnumerateDirectories(folder.PathOf(top)))
            yield return $"{top}/{Path.GetFileName(sorting)}/{rest}";
    }

    private object Load(Reader reader, string name, string file)
    {
        var key = (name, reader.Type);
        while (true)
        {
            var entry = loaded.GetOrAdd(key, _ => new Lazy<object>(() => Read(reader, new ResourceFile(name, file, this))));
            try
            {
                if (entry.Value.IsAlive())
                    return entry.Value;
            }
            catch
            {
                // The failure is not kept, because the file may be repaired before the next call.
                loaded.TryRemove(new(key, entry));
                throw;
            }

            loaded.TryRemove(new(key, entry));
        }
    }

    private static object Read(Reader reader, ResourceFile file)
    {
        try
        {
            return reader.Read(file);
        }
        catch (Exception e)
        {
            throw DamagedContentException.From(file.Name, null, e);
        }
    }

    /// <summary>Whether the type is a scene object or a component, which are loaded as parts of a <see cref="Template"/>.</summary>
    private static bool IsPartOfTree(Type type) => type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type);

    private IEnumerable<Reader> ReadersOf(Type type) => readers.Where(reader => reader.Type.IsAssignableFrom(type));

    private sealed record Reader(Type Type, string Ending, Func<ResourceFile, object> Read);
}
