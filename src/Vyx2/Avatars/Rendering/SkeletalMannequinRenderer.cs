using Engine.Skeletons;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.Net;
using Zephra.Shops;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

/// <summary>A mannequin in a shop window. It wears clothes in their default colours and stands in a random pose.</summary>
public sealed class SkeletalMannequinRenderer : Component
{
    private const int Poses = 3;

    private readonly List<IAssetLoader<SkeletalJsonAsset>> loaders = [];
    private SceneObject? figure;

    [Authored]
    private SceneObject Skeletal { get; set; } = null!;

    [Authored]
    private GenderType Gender { get; set; }

    [Authored]
    private SkeletalJsonAsset AnimationsAsset { get; set; } = null!;

    /// <summary>The asset names of the clothes that the mannequin wears at first.</summary>
    [Authored]
    private List<string> Outfit { get; set; } = [];

    /// <summary>Whether the mannequin wears the items of the current campaign instead of <see cref="Outfit"/>.</summary>
    [Authored]
    private bool LoadCampaignItems { get; set; }

    /// <summary>Returns the asset names of the campaign's clothes for a gender.</summary>
    public static async Task<List<string>> ExtractCampaignItems(IEnumerable<ITopUpPackage> topUps, string gender, CancellationToken token)
    {
        if (topUps.FirstOrDefault(package => package.Id == PackageId.TOP_UP_DIAMOND) is not { } campaign)
            return [];

        var items = await Services.Require<IManagedItemDescriptionService>()
            .TryGetItemRelationsFromLookUpAsync(campaign.GetItems().Select(item => item.ObjectId).OfType<string>(), token);
        return [.. items.OfType<VyxAvatarItemRelation>().Where(item => item.IsMeantForGender(gender)).Select(item => item.Asset).OfType<string>()];
    }

    /// <summary>Dresses the mannequin. Clothes that cannot be loaded are left out.</summary>
    /// <param name="assets">The asset names of the clothes.</param>
    /// <param name="gender">The gender of the mannequin; null or empty keeps the current one.</param>
    public async Task SetupMannequin(IEnumerable<string> assets, string? gender = null)
    {
        if (!string.IsNullOrEmpty(gender))
            Gender = gender == GenderGirl ? GenderType.Girl : GenderType.Boy;

        IAssetLoader<SkeletalJsonAsset>[] wanted = [.. assets.Select(name =>
            Managers.AssetManager.LoadAssetBlind<SkeletalJsonAsset>(SkeletalAvatarExternalRenderItem.ExtractAssetKey(name), ZephraFileExtensions.ASSET))];
        loaders.AddRange(wanted);
        await App.Loop.Until(() => wanted.All(loader => loader.IsDone), Lifetime);

        figure.OrNull()?.Destroy();
        figure = Skeletal.Instantiate(Transform);
        UpdateAvatar(figure.Get<SkeletalAvatarRenderer>()!, wanted.Select(loader => loader.Result).OfType<SkeletalJsonAsset>());
        var animations = figure.Get<SkeletalAnimationController>()!;
        animations.AddAnimationAsset(AnimationsAsset);
        animations.Play(Gender.ToString().ToLowerInvariant() + SharedRandom.Range(1, Poses + 1), loop: false);
    }

    protected override void OnStarted() => (LoadCampaignItems ? WearCampaign() : SetupMannequin(Outfit)).Detach("A mannequin could not be dressed");

    protected override void OnRemoved() => loaders.ForEach(loader => loader.Dispose());

    private async Task WearCampaign()
    {
        var topUps = await ServiceLocator.GetInstance<IPaymentsController>().GetTopUps(Lifetime);
        await SetupMannequin(await ExtractCampaignItems(topUps, Gender.ToString(), Lifetime));
    }

    private void UpdateAvatar(SkeletalAvatarRenderer renderer, IEnumerable<SkeletalJsonAsset> clothes)
    {
        var own = renderer.SkinOrder.First(settings => settings.SkinName == Gender.ToString());
        var worn = clothes.Select(asset => new SkeletalAssetSetting { Asset = asset, Colors = SlotColors.DefaultColorsOf(asset) });
        renderer.SkinOrder = [new SkeletalSkinSettings { SkinName = own.SkinName, SkinColors = own.SkinColors, DefaultAssets = [.. own.DefaultAssets, .. worn] }];
        renderer.SetModel(new VyxAvatarModel
        {
            Gender = own.SkinName,
            SkinColorItem = new SimpleVyxAvatarSkinColorItem { SkinColor = own.SkinColors.FirstOrDefault(SkinColorDefault) },
        });
    }
}
