using Engine.Audio;
using Engine.Drawing;
using Engine.Skeletons;
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Assets;

/// <summary>Loads assets from bundles. Slow work runs beside the main thread.</summary>
internal sealed class BundledAssetProvider : IResourceProvider
{
    public static readonly BundledAssetProvider Instance = new();

    /// <summary>For each ending in a request, the endings that the file may really have; the first existing file is taken.</summary>
    private static readonly Dictionary<string, string[]> EndingsByKind = new()
    {
        [".png"] = [".png", ".svg"],
        [".wav"] = [".wav", ".json"],
        [".asset"] = [".asset.json", SkeletonFile.Ending],
        [".template"] = [".template.json"],
    };

    /// <summary>Types of assets that refer to no other assets.</summary>
    private static readonly Type[] PlainTypes = [typeof(Texture), typeof(Sprite), typeof(AudioClip), typeof(SkeletalJsonAsset), typeof(TextAsset), typeof(string)];

    public async Task<object> Provide(SharedLoad load)
    {
        var (bundle, name, type) = ((Resources)load.Parts[0], load.Location.InternalId, load.Location.ResourceType);
        return await Find() ?? throw new FileNotFoundException($"{load.Location.Dependencies[0].PrimaryKey} has no {type.Name} \"{name}\".");

        async Task<object?> Find()
        {
            if (PlainTypes.Contains(type))
                return bundle.FindLoaded(type, name) ?? await AsideWork.Run(() => bundle.Find(type, FileIn(bundle, name)));

            var file = await AsideWork.Run(() => FileIn(bundle, name));
            await new References(load).Prepare(bundle, file);
            return NeedsMainThread(type) ? bundle.Find(type, file) : await AsideWork.Run(() => bundle.Find(type, file));
        }
    }

    /// <summary>Does nothing: the asset belongs to its bundle, which is released by itself.</summary>
    public void Release(object asset)
    {
    }

    private static string FileIn(Resources bundle, string name)
    {
        var ending = Path.GetExtension(name);
        return bundle.Has(name) || !EndingsByKind.TryGetValue(ending, out var endings)
            ? name
            : endings.Select(own => name[..^ending.Length] + own).FirstOrDefault(bundle.Has, name);
    }

    private static bool NeedsMainThread(Type type) =>
        type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type) || typeof(ConfigAsset).IsAssignableFrom(type);

    /// <summary>Loads the assets that a file refers to in advance, so that reading the file on the main thread delays no frame.</summary>
    private sealed class References(SharedLoad load)
    {
        private const string Rooms = "rooms/";
        private const string Switch = "Switch";

        private readonly HashSet<string> seen = [];

        public async Task Prepare(Resources source, string file)
        {
            if (source.CanHold(file, typeof(Sprite)))
            {
                await AsideWork.Run(() => GetReady(source.Find<Sprite>(file)));
            }
            else if (source.CanHold(file, typeof(SkeletalJsonAsset)))
            {
                await AsideWork.Run(() => source.Find(typeof(SkeletalJsonAsset), file));
            }
            else if (file.EndsWith(".json", StringComparison.Ordinal) && source.Has(file))
            {
                var settings = RemoteConfigService.Instance.AppConfig;
                var texts = await AsideWork.Run(() => TextsIn(source.Load<TextAsset>(file).Text, settings));
                await Task.WhenAll(texts.SelectMany(text => AssetCatalogue.Instance.Locate(text, typeof(object)))
                    .OfType<BundledAssetLocation>().Where(IsShown).Where(location => seen.Add(location.Identity)).ToList().Select(Prepare));
            }
        }

        private async Task Prepare(BundledAssetLocation location)
        {
            var beside = location.PrimaryKey + location.InternalId[location.InternalId.IndexOf('.')..];
            try
            {
                if (App.Resources.Has(beside))
                    await Prepare(App.Resources, beside);
                else
                    await Prepare((Resources)await load.Use(location.Bundle), location.InternalId);
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                // Not every text that equals a key refers to an asset. If this one does, reading the file will fail later and name the asset.
                Log.Info($"{location} could not be prepared: {e.Message}");
            }
        }

        private static Sprite? GetReady(Sprite? sprite)
        {
            sprite?.Texture.GetReady();
            return sprite;
        }

        /// <summary>Leaves out rooms: doors and the map only lead to them, and the first room would load the pictures of all others.</summary>
        private static bool IsShown(BundledAssetLocation location) => !location.PrimaryKey.StartsWith(Rooms, StringComparison.Ordinal);

        /// <summary>Gives all texts in a JSON file, but skips each object that begins with "Switch" if the setting named there is off.</summary>
        private static List<string> TextsIn(string json, RuntimeConfig? settings)
        {
            var texts = new HashSet<string>();
            using var reader = new JsonTextReader(new StringReader(json));
            while (reader.Read())
            {
                if (reader is { TokenType: JsonToken.String, Value: string text })
                    texts.Add(text);
                else if (reader is { TokenType: JsonToken.PropertyName, Value: Switch } && settings?.GetBool(reader.ReadAsString() ?? "") != true)
                    LeaveObject(reader);
            }

            return [.. texts];
        }

        private static void LeaveObject(JsonTextReader reader)
        {
            for (var depth = reader.Depth; reader.Depth >= depth && reader.Read();)
            {
            }
        }
    }
}
