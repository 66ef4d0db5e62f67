/*
 * Turns the authored areas into sprites on one shared texture when the asset has loaded. Until
 * OnLoaded has run, Sprites is empty. Each sprite takes its key in the content as its name, and
 * AtlasSpriteProvider finds it by that key.
 */
using Engine.Drawing;
using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>Several named sprites that share one texture.</summary>
public sealed class SpriteAtlas : ConfigAsset
{
    [Authored, JsonProperty("texture")]
    private Texture? Texture { get; set; }

    [Authored, JsonProperty("sprites")]
    private Dictionary<string, AtlasSprite> Areas { get; set; } = [];

    public IReadOnlyDictionary<string, Sprite> Sprites { get; private set; } = new Dictionary<string, Sprite>();

    protected override void OnLoaded()
    {
        // Without a texture loading fails here, before Sprites is replaced.
        var texture = Texture ?? throw new InvalidDataException("The atlas has no texture.");
        Sprites = Areas.ToDictionary(
            area => area.Key,
            area => new Sprite(texture, area.Value.Area, area.Value.Pivot, border: area.Value.Border) { Name = area.Key });
    }
}
