namespace Vyx2.Avatars;

/// <summary>The default look of avatars of one gender, used for everything that the avatar's model does not define.</summary>
[Authored]
public sealed class SkeletalSkinSettings
{
    /// <summary>The gender: "Girl" or "Boy".</summary>
    public string SkinName { get; set; } = "";

    /// <summary>The skin colours. Mannequins use the first one.</summary>
    public List<Color> SkinColors { get; set; } = [];

    public List<SkeletalAssetSetting> DefaultAssets { get; set; } = [];
}
