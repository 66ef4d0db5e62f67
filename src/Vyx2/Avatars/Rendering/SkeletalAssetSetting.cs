using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>A default part of the body. It is shown if the avatar has no item of the same types.</summary>
[Authored]
public sealed class SkeletalAssetSetting
{
    public SkeletalJsonAsset Asset { get; set; } = null!;

    public string[] Types { get; set; } = [];

    /// <summary>The colours of the part. If empty, it keeps the colours in which it was drawn.</summary>
    public List<Color> Colors { get; set; } = [];
}
