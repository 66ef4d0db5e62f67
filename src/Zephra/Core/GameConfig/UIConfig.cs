using Zephra.Assets;

namespace Zephra.Core;

/// <summary>The UI layers, and the files and pictures that the user interface needs from the beginning.</summary>
public sealed class UIConfig : ConfigAsset
{
    /// <summary>The layers that every game has; a member's name is the layer's name.</summary>
    public enum FixedLayers
    {
        Back = 0,
        ActivityBar = 1,
        Front = 2,
        Transitions = 3,
        Critical = 4,
    }

    public int CameraDepth { get; init; } = 10;

    /// <summary>The least length of the window's longer side in canvas units. The shorter side always has at least 1000.</summary>
    public float LeastLongSide { get; init; } = 1000f;

    public string? StyleResourcesFolderPath { get; init; }

    public string? StylesFolderRelativeToResourcesPath { get; init; }

    /// <summary>The beginning of the address of the emoji pictures; the resolution follows it. Empty if the fonts contain all emojis.</summary>
    public string EmojiMappingBaseAddress { get; init; } = "emoji_mapping_";

    /// <summary>Files that list patches for layouts.</summary>
    [Authored]
    public List<TextAsset>? Patches { get; private set; }

    public List<TextAsset>? TweenFiles { get; init; }

    public List<TextAsset>? TweenTransitionFiles { get; init; }

    public SceneObject? FallbackPopupTemplate { get; init; }

    public string? IdMapFileProjectPath { get; init; }

    public SpriteReference? AvatarSnapshotFallback { get; init; }

    public SpriteReference? ContentSnapshotFallback { get; init; }

    public SpriteReference? LoginCalendarPreviewImageFallback { get; init; }

    /// <summary>The layers from back to front.</summary>
    public List<UILayer> Layers { get; init; } = [.. Enum.GetNames<FixedLayers>().Select(name => new UILayer { Name = name })];

    /// <summary>The names of all layers from back to front. Each layer is followed by its sublayers.</summary>
    public List<string> LayerNames => [.. Layers.SelectMany(layer => layer.SubLayers.Select(inner => inner.Name).Prepend(layer.Name))];

    public void AddPatches(TextAsset? textAsset)
    {
        if (Patches is not null)
            Patches = textAsset is null ? [.. Patches] : [.. Patches, textAsset];
    }

    [Authored]
    public sealed class UILayer
    {
        public string Name { get; set; } = "";

        public List<UISubLayer> SubLayers { get; set; } = [];
    }

    [Authored]
    public sealed class UISubLayer
    {
        public string Name { get; set; } = "";
    }

    /// <summary>The layers that reach to the edges of the screen. There is another layer "Back" inside the safe area.</summary>
    public static class IgnoreSafeAreaLayers
    {
        public const string BehindBack = "Behind Back";
        public const string Back = "Back";

        public static readonly IReadOnlyList<string> All = [BehindBack, Back];
    }
}
