using Zephra.Assets;

namespace Zephra.Core;

/// <summary>The layers of the screen, and the files and pictures that the user interface begins with.</summary>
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

    /// <summary>The units that screens can count on along the longer side of the window; the shorter has at least 1000.</summary>
    public float LeastLongSide { get; init; } = 1000f;

    public string? StyleResourcesFolderPath { get; init; }

    public string? StylesFolderRelativeToResourcesPath { get; init; }

    /// <summary>Where the pictures of emojis are; the resolution follows. Empty where the fonts have them all.</summary>
    public string EmojiMappingBaseAddress { get; init; } = "emoji_mapping_";

    /// <summary>Files that change layouts.</summary>
    [Authored]
    public List<TextAsset>? Patches { get; private set; }

    public List<TextAsset>? TweenFiles { get; init; }

    public List<TextAsset>? TweenTransitionFiles { get; init; }

    public SceneObject? FallbackPopupTemplate { get; init; }

    public string? IdMapFileProjectPath { get; init; }

    public SpriteReference? AvatarSnapshotFallback { get; init; }

    public SpriteReference? ContentSnapshotFallback { get; init; }

    public SpriteReference? LoginCalendarPreviewImageFallback { get; init; }

    /// <summary>From back to front.</summary>
    public List<UILayer> Layers { get; init; } = [.. Enum.GetNames<FixedLayers>().Select(name => new UILayer { Name = name })];

    /// <summary>Each layer followed by the layers inside it, from back to front.</summary>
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

    /// <summary>Layers with a container that reaches to the edges of the screen, beside one inside the safe area.</summary>
    public static class IgnoreSafeAreaLayers
    {
        public const string BehindBack = "Behind Back";
        public const string Back = "Back";

        public static readonly IReadOnlyList<string> All = [BehindBack, Back];
    }
}
