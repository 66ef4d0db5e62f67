using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Gives the girl or the boy in the avatar creator another outfit: a prepared one, or one made of random items from the shop.</summary>
public sealed class GenderedAvatarRandomizer : ZephraBehaviour
{
    private readonly Dictionary<int, VyxAvatarModel> loadedModels = [];
    private readonly SimpleLock gettingShopData = new();
    private RandomOutfits? outfits;
    private int initialIndex;
    private int newIndex;

    [Authored]
    public AvatarSelector AvatarSelector { get; private set; } = null!;

    /// <summary>Whether all prepared outfits have been shown. After that, the avatar creator uses random items.</summary>
    public bool LoopedAll { get; private set; }

    public string GenderTagId => AvatarGender.ToShopTag(AvatarSelector.Gender.ToString());

    /// <summary>The prepared outfits, in the format in which avatars are stored.</summary>
    [Authored]
    private List<TextAsset> PreMadeAvatarFiles { get; set; } = [];

    /// <summary>Begins with any of the prepared outfits.</summary>
    public void Initialize()
    {
        newIndex = initialIndex = Random.Shared.Next(PreMadeAvatarFiles.Count);
        RandomizeAvatarFromPreMadeSelection();
    }

    public void RandomizeAvatarFromPreMadeSelection()
    {
        newIndex = (newIndex + 1) % PreMadeAvatarFiles.Count;
        LoopedAll |= newIndex == initialIndex;
        if (!loadedModels.TryGetValue(newIndex, out var model))
            loadedModels[newIndex] = model = AvatarModelHelper.ParseRaw(PreMadeAvatarFiles[newIndex].Bytes);
        AvatarSelector.RefreshModel(model);
    }

    public void RandomizeAvatarFromShopItems() => DressFromShop(Lifetime).Detach("No outfit could be put together");

    private async Task DressFromShop(CancellationToken token)
    {
        if (AvatarSelector.GetCurrentAvatarModel() is not { } model)
        {
            Report.Error("Avatar Model Not Found");
            return;
        }

        if (await GetShopData(token) is not { IsEmpty: false } shop)
        {
            Report.Error("Shopping Data Not Found");
            return;
        }

        shop.Dress(model);
        AvatarSelector.RefreshModel(model);
    }

    private async Task<RandomOutfits> GetShopData(CancellationToken token)
    {
        using var turn = await gettingShopData.Hold(token);
        if (outfits is not { IsEmpty: false })
            outfits = new RandomOutfits(await AvatarCreatorItemsManager.GetAvatarCreatorItems(token), GenderTagId);
        return outfits;
    }
}
