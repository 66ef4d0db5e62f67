namespace Vyx2.Avatars;

/// <summary>What an avatar of one gender looks like where its model says nothing.</summary>
[Authored]
public sealed class SkeletalSkinSettings
{
    /// <summary>The gender.</summary>
    public string SkinName { get; set; } = "";

    /// <summary>A mannequin has the first.</summary>
    public List<Color> SkinColors { get; set; } = [];

    public List<SkeletalAssetSetting> DefaultAssets { get; set; } = [];
}
