/*
 * Serves assets from files on disk through the IAssetManager interface. The constructor lists the
 * files of the content folder and of the optional generated folder once and files each path under
 * its keys and labels, so files that appear later are not seen. The load methods look a key up
 * through FindAll, which puts assets from Add first, and wrap the result in a Loader that is
 * finished when its constructor returns. App.Runtime.Options.ContentFolder must be set and hold
 * labels.json before an instance is made.
 */
using ContentFormat;
using Engine;
using Engine.Drawing;
using Newtonsoft.Json.Linq;
using Zephra.Assets;

namespace Gallery.Offline;

/// <summary>Gives the assets of the content folder under the keys and labels that they have in the catalogue. Loads end at once.</summary>
internal sealed class ContentFolderAssets : IAssetManager
{
    /// <summary>
    /// One key can stand for several files, for example when a label covers a whole folder. A
    /// lookup gives an empty sequence for an unknown key, so no caller has to test for it first.
    /// </summary>
    private readonly ILookup<string, string> pathsByKey;
    private readonly Dictionary<string, object> added = [];
    private readonly Resources? generated;

    /// <param name="generatedFolder">Where the content that is made of drawings lies, unless it is in the content folder.</param>
    public ContentFolderAssets(string? generatedFolder = null)
    {
        var root = App.Runtime.Options.ContentFolder;
        generated = generatedFolder is null ? null : App.Resources.In(generatedFolder);
        var files = new[] { root, generatedFolder }.OfType<string>()
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/')))
            .Where(file => file.Contains('/') && !file.EndsWith(".sprite.json", StringComparison.Ordinal))
            .ToList();
        // Maps a folder path to labels. Each label becomes a further key of the files directly in
        // that folder; files in its subfolders need an entry of their own.
        var labels = JObject.Parse(File.ReadAllText(Path.Combine(root, "labels.json")));
        pathsByKey = files
            .SelectMany(file => KeysOf(Wings.Without(file)).Concat(labels[Path.GetDirectoryName(file)!.Replace('\\', '/')]?.Values<string>().OfType<string>() ?? [])
                .Select(key => (Key: key, Path: file)))
            .ToLookup(entry => entry.Key, entry => entry.Path);
    }

    /// <summary>Puts an asset in that is no file, before all others of its key.</summary>
    public void Add(string key, object asset) => added[key] = asset;

    public Task InitializeAsync(IAssetManagerConfig config, CancellationToken ct) => Task.CompletedTask;

    public void Reset()
    {
    }

    public IAssetLoader<T> LoadAssetAsync<T>(string key, string callerFilePath)
        where T : class => new Loader<T>(key, FindAll<T>(key).FirstOrDefault() ?? ContentTexts.Find(key) as T);

    /// <summary>
    /// Results follow the order of the keys, and an asset found under two of them comes twice. An
    /// empty list still counts as success, because only null makes a Loader fail.
    /// </summary>
    public IAssetLoader<IReadOnlyList<T>> LoadAssetsAsync<T>(IList<string> keys, string callerFilePath)
        where T : class => new Loader<IReadOnlyList<T>>(string.Join(',', keys), [.. keys.SelectMany(FindAll<T>)]);

    public IAssetLoader<T> LoadAssetAsync<T>(AssetReference reference, string callerFilePath)
        where T : class => LoadAssetAsync<T>(reference.RuntimeKey, callerFilePath);

    public IAssetLoader<SceneObject> LoadInstanceAsync(string key, Transform? parent, bool keepWorldSpace, string callerFilePath) =>
        new Loader<SceneObject>(key, FindAll<Template>(key).FirstOrDefault()?.Instantiate(parent));

    public IAssetLoader<T> LoadAssetBlind<T>(string key, string extension, string[]? dependencies, string callerFilePath)
        where T : class => extension == ZephraFileExtensions.TEMPLATE && pathsByKey[key + ".template"].FirstOrDefault() is { } path
            ? new Loader<T>(key, App.Resources.Find<T>(path))
            : LoadAssetAsync<T>(key, callerFilePath);

    public IAssetLoader<Texture> LoadRawTexture(Func<Task<byte[]?>> downloadFunc, string fileName, string callerFilePath) =>
        new Loader<Texture>(fileName, null);

    public bool CanLoadAsset<T>(string key) => pathsByKey.Contains(key);

    private static string[] KeysOf(string path)
    {
        // Drops the first folder and the extension: "sprites/ui/star.png" gives "ui/star" and,
        // because a folder is left in it, also "star". "sprites/star.png" gives only "star".
        var key = path[(path.IndexOf('/') + 1)..^Path.GetExtension(path).Length];
        return key.Contains('/') ? [key, Path.GetFileName(key)] : [key];
    }

    /// <summary>
    /// Templates count only below "templates/", so another file with the same key is not taken for
    /// one. OfType drops the nulls of files that do not load as T and of added assets of another
    /// type.
    /// </summary>
    private IEnumerable<T> FindAll<T>(string key)
        where T : class => pathsByKey[key]
            .Where(path => typeof(T) != typeof(Template) || path.StartsWith("templates/", StringComparison.Ordinal))
            .Select(path => App.Resources.Find<T>(path) ?? generated?.Find<T>(path))
            .Prepend(added.GetValueOrDefault(key) as T)
            .OfType<T>();

    private sealed class Loader<T> : AAssetLoader<T, string>
        where T : class
    {
        public Loader(string key, T? result)
            : base(key, "")
        {
            Result = result;
            End(result is null ? AssetLoaderStatus.Failed : AssetLoaderStatus.Succeeded, result is null ? $"The content folder has no {typeof(T).Name} {key}." : "");
        }

        public override T? Result { get; }

        protected override string MyType => "Loader";

        public override void Dispose()
        {
        }
    }
}
