using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Gives the girl or the boy in the avatar creator another outfit: a prepared one, or one made of random items from the shop.</summary>
public sealed class GenderedAvatarRandomizer : ZephraBehaviour
{
    private const string ShownKey = "first_outfits";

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

    /// <summary>The names of the outfits in which the girl and the boy stood when players of this machine made their avatars, the latest last.</summary>
    private static string[] Shown
    {
        get => App.Settings.GetText(ShownKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        set => App.Settings.Set(ShownKey, string.Join(' ', value));
    }

    /// <summary>The prepared outfits, in the format in which avatars are stored.</summary>
    [Authored]
    private List<TextAsset> PreMadeAvatarFiles { get; set; } = [];

    /// <summary>
    /// Begins with an outfit that was not on the stage when a player of this machine made his avatar, or with the one of longest ago, so that no child is
    /// offered the avatar of its sister.
    /// </summary>
    public void Initialize()
    {
        var shown = Shown;
        var first = Enumerable.Range(0, PreMadeAvatarFiles.Count).Shuffle().MinBy(index => Array.IndexOf(shown, PreMadeAvatarFiles[index].Name));
        newIndex = initialIndex = (first + PreMadeAvatarFiles.Count - 1) % PreMadeAvatarFiles.Count;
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

    protected override void OnAwake() => this.Listen<AvatarCreatorEvent>(e =>
    {
        if (e.Type is AvatarCreatorEventType.CREATE_USER_AVATAR or AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER)
            Shown = [.. Shown.Except([PreMadeAvatarFiles[newIndex].Name]), PreMadeAvatarFiles[newIndex].Name];
    });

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
