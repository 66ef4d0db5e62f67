using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>A default part of the body. It is included in the avatar's template, so it needs no loading.</summary>
public sealed class SkeletalAvatarReferencedRenderItem(SkeletalAvatarRenderer renderer, SkeletalAssetSetting setting) : SkeletalAvatarRenderItem(renderer)
{
    public override bool IsLoaded => true;

    public override void LoadItem() => RaiseLoaded();

    public override SkeletalJsonAsset GetAsset() => setting.Asset;

    public override string GetKey() => setting.Asset.Name;

    public override IReadOnlyList<string> GetTypes() => setting.Types;

    public override void Dispose()
    {
    }

    protected override void ObserveModel() => SetColors(setting.Colors);
}
