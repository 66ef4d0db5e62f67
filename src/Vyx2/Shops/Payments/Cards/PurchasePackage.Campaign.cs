/*
 * Gives a package card its campaign picture, up to two animated pets, the count of items already
 * owned and the campaign's label. UpdateVisuals starts SetRewards and ShowOwned without waiting
 * for them, then calls ShowCampaignTag, which relies on the campaignName that SetRewards sets
 * before its first await. The pet stages are handed in through SetRenderToTextures, while the
 * loaders belong to the card and are disposed in Release.
 */
using Engine.Drawing;
using Engine.UI;
using Vyx2.Assets;
using Zephra.Assets;

namespace Vyx2.Shops;

public abstract partial class PurchasePackage<T>
{
    private RenderTextureVisualizer? firstPetStage;
    private RenderTextureVisualizer? secondPetStage;
    private IAssetLoader<Sprite>? previewLoader;
    private IAssetLoader<SceneObject>? specialTagLoader;
    private string? campaignName;
    /// <summary>
    /// The gender of the latest update, which ShowOwned compares with its own after loading.
    /// </summary>
    private string? shownGender;

    [Authored]
    private Image? CampaignPreviewImage { get; set; }

    [Authored]
    private RawImage? PetImage { get; set; }

    [Authored]
    private RawImage? SecondPet { get; set; }

    [Authored]
    private SceneObject? SpecialCampaignContainer { get; set; }

    /// <summary>Shows how many items of the package the player already owns.</summary>
    [Authored]
    private TemplateLocalize? OwnedMark { get; set; }

    protected override void Release()
    {
        previewLoader?.Dispose();
        specialTagLoader?.Dispose();
        base.Release();
    }

    private static Task SetPetPreview(string? name, RawImage? image, RenderTextureVisualizer? stage)
    {
        // A missing name, image or living stage counts as finished work, so the other pictures are
        // not held up.
        if (name is null || image is null || !stage.IsAlive())
            return Task.CompletedTask;

        image.Texture = stage.GetRenderTexture();
        return stage.LoadBlindAsset(name, ZephraFileExtensions.TEMPLATE);
    }

    private async Task ShowOwned(T model, string gender)
    {
        if (OwnedMark is not { } mark)
            return;

        // Hidden first, so that the count of the previous package is not seen while this one
        // loads.
        mark.SceneObject.SetActive(false);
        var all = await CampaignWardrobeViewModel.GetDescriptions(model, Lifetime);
        // If the items differ by gender, only those for the shown gender count: with 10 items, 6
        // of them for this gender and 2 of these owned, the mark gets 2 and 6.
        if (!model.AllItemsIncluded())
            all = [.. all.Where(item => CampaignWardrobeViewModel.IsFor(item, gender))];
        var owned = await Belongings.FindOwned(all, Lifetime);
        // The card may have changed its package or gender during the awaits, and then this late
        // result is dropped.
        if (owned is [] || Model != model || shownGender != gender)
            return;

        mark.SetKeyAndFormat("VYX2_PACKAGE_YOURS{0}{1}", $"{owned.Count}", $"{all.Count}");
        mark.SceneObject.SetActive(true);
    }

    /// <summary>Loads the pictures of the campaign and its pets. They appear together when all have loaded.</summary>
    private async Task SetRewards(T model, string gender)
    {
        // False sorts before true, so the campaign info comes first and the other rewards keep
        // their order as a fallback. This runs before the check for images because the label needs
        // the name too.
        campaignName = model.Contents.Rewards.OrderBy(reward => reward.Type != VipConstants.CAMPAIGN_INFO_REF)
            .Select(reward => VYX2VIPHandler.GetVariantData(reward.Variant).CampaignName).FirstOrDefault(name => !string.IsNullOrEmpty(name));
        if (CampaignPreviewImage is null || PetImage is null)
            return;

        var pets = model.GetPetPreviewNames().ToList();
        var preview = campaignName is not null && model.GetItems().Any() ? AutomateUpdateContentConstants.GetCampaignPreviewName(campaignName, gender) : null;
        CampaignPreviewImage.SceneObject.SetActive(false);
        // With pets A, B and C, the first stage loads A and the second loads C. With only one pet,
        // the second name is null and nothing is loaded for it.
        await Task.WhenAll(
            SetCampaignPreview(preview),
            SetPetPreview(pets.FirstOrDefault(), PetImage, firstPetStage),
            SetPetPreview(pets.Skip(1).LastOrDefault(), SecondPet, secondPetStage)).WaitAsync(Lifetime);
        // Without a first stage the count is passed as 0, which hides both pet images.
        ShowPreviews(preview is not null && CampaignPreviewImage.Sprite is not null, firstPetStage is null ? 0 : pets.Count);
    }

    private async Task SetCampaignPreview(string? name)
    {
        // The old picture is released even if the new package has none.
        previewLoader?.Dispose();
        if (name is null)
            return;

        CampaignPreviewImage!.Sprite = await (previewLoader = Managers.AssetManager.LoadAssetBlind<Sprite>(name, ZephraFileExtensions.PNG));
        if (CampaignPreviewImage.Sprite is null)
            Report.Error("[PurchasePackage] Failed to load campaign preview " + name);
    }

    private void ShowPreviews(bool hasCampaign, int pets)
    {
        CampaignPreviewImage?.SceneObject.SetActive(hasCampaign);
        PetImage?.SceneObject.SetActive(pets > 0);
        SecondPet?.SceneObject.SetActive(pets > 1);
    }

    /// <summary>Shows the label of the campaign, if there is one.</summary>
    private void ShowCampaignTag()
    {
        var key = campaignName + VipConstants.SPECIAL_PURCHASE_TAG;
        // The label already loaded for this campaign is kept, for example when only the gender
        // changes.
        if (SpecialCampaignContainer is not { } container || specialTagLoader?.Key == key)
            return;

        specialTagLoader?.Dispose();
        // Without a matching asset the loader stays null, and the container is hidden.
        specialTagLoader = Managers.AssetManager.CanLoadAsset<SceneObject>(key) ? Managers.AssetManager.LoadInstanceAsync(key, container.Transform) : null;
        container.SetActive(specialTagLoader is not null);
    }
}
