using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>A part of the body that is shown as long as no item of its types is.</summary>
[Authored]
public sealed class SkeletalAssetSetting
{
    public SkeletalJsonAsset Asset { get; set; } = null!;

    public string[] Types { get; set; } = [];

    /// <summary>Without any it keeps those it was drawn with.</summary>
    public List<Color> Colors { get; set; } = [];
}
