using Engine.Drawing;
using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>Has a picture for each language. Several images may share it.</summary>
public abstract class LocalizedSpriteProvider : ConfigAsset, IDisposable
{
    private int users;

    /// <summary>Gives null for a language without a picture.</summary>
    public virtual Task<Sprite?> TryGetSprite(string language) => Task.FromResult<Sprite?>(null);

    /// <summary>Called by each image that begins to show these pictures. It calls <see cref="Dispose"/> when it ends.</summary>
    public void AddUser() => users++;

    /// <summary>Releases the pictures when the last image that showed them has called this.</summary>
    public void Dispose()
    {
        users = Math.Max(0, users - 1);
        if (users == 0)
            ReleaseSprites();
    }

    protected virtual void ReleaseSprites()
    {
    }
}

public abstract class LocalizedSpriteProvider<T> : LocalizedSpriteProvider
    where T : class
{
    private readonly Dictionary<string, T> referenceMap = [];

    /// <summary>A new provider has an empty entry for each language.</summary>
    [Authored, JsonProperty("references")]
    public List<LocalizedSpriteReference<T>> References { get; private set; } =
        [.. LocalizationLanguage.AvailableLanguages.Select(language => new LocalizedSpriteReference<T> { Language = language })];

    protected T? Find(string language) => referenceMap.GetValueOrDefault(language);

    protected override void OnRead()
    {
        referenceMap.Clear();
        foreach (var entry in References)
        {
            if (entry.Reference is { } reference)
                referenceMap[entry.Language] = reference;
            else
                referenceMap.Remove(entry.Language);
        }
    }
}
