/*
 * Holds avatar settings that the JSON serializer fills and other code reads through the getters.
 * The settings are private, so they need JsonProperty to be read from the file at all. A setting
 * that the file omits keeps its initial value, such as 256 by 256 pixels for the face.
 */
using Newtonsoft.Json;

namespace Zephra.Core;

/// <summary>The template and assets that avatars are made from, and the sizes of their pictures.</summary>
public sealed class AvatarConfiguration : ConfigAsset
{
    [Authored, JsonProperty]
    private string? ShopId { get; set; }

    [Authored, JsonProperty]
    private SceneObject? Template { get; set; }

    [Authored, JsonProperty]
    private string TemplatePath { get; set; } = "";

    [Authored, JsonProperty]
    private List<string>? DefaultAvatarAssetKeys { get; set; }

    [Authored, JsonProperty]
    private PixelSize FaceSnapshotResolution { get; set; } = new(256, 256);

    [Authored, JsonProperty]
    private PixelSize FullBodySnapshotResolution { get; set; } = new(512, 512);

    /// <summary>
    /// Unlike the settings above, this can be changed by any code that holds the configuration.
    /// </summary>
    public string PreviewSceneName { get; set; } = "";

    public string? GetShopId() => ShopId;

    public SceneObject? GetAvatarTemplate() => Template.OrNull();

    public string GetAvatarTemplatePath() => TemplatePath;

    /// <summary>Assets that are loaded for every avatar.</summary>
    public List<string>? GetDefaultAvatarAssetKeys() => DefaultAvatarAssetKeys;

    public PixelSize GetFaceSnapshotResolution() => FaceSnapshotResolution;

    public PixelSize GetFullBodySnapshotResolution() => FullBodySnapshotResolution;
}
