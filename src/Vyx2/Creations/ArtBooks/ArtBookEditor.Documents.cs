using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

public partial class ArtBookEditor
{
    private const string ShopId = "shop_vyx2_artbooks";

    /// <summary>A player whose line is down does not wait for a white page.</summary>
    private static readonly TimeSpan PatienceWithShop = TimeSpan.FromSeconds(3);

    private bool isCreatingNew;
    private bool hasLoaded;

    /// <summary>The free background of a new page; null until one was needed.</summary>
    public VYXItemRelation? DefaultBackgroundShopItem { get; private set; }

    /// <summary>Whether things can be put on it.</summary>
    protected virtual bool HasPage => hasLoaded;

    /// <summary>On a slow line the shop is there before the creation.</summary>
    public Task WaitForPage(CancellationToken token) => App.Loop.Until(() => HasPage, token);

    public override void CreateNew() => CreateNewDocument().Detach("A new creation could not be begun");

    protected override void BeginToSave() => ArtBookEditorUI.Instance?.Publish();

    protected virtual UGCModel CreateNewModel()
    {
        var model = new UGCModel { Elements = [] };
        model.SetVersionToLatest();
        return model;
    }

    protected virtual Task AddDefaultElements(CancellationToken token) => AddWhiteBackground();

    private async Task AddWhiteBackground()
    {
        if (await AddBackground(await CreateWhiteBackground(EditorToken)) is { } background)
            TellShopOfElement(background);
    }

    /// <summary>The free background of the shop, or plain white where the shop cannot be reached.</summary>
    protected async Task<UGCElementModel> CreateWhiteBackground(CancellationToken token)
    {
        try
        {
            DefaultBackgroundShopItem ??= await FindDefaultBackground(token).WaitAsync(PatienceWithShop, token);
            if (DefaultBackgroundShopItem is { } item && await CreateFromShop(item, token) is { } background)
                return background;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Warning($"The shop gives no background for a new page: {e.Message}");
        }

        return new QuadElementModel();
    }

    /// <summary>What belongs to the kind of creation, once a document is there.</summary>
    protected virtual void SetupFeatureSpecificStuffWhenLoaded()
    {
        if (MusicElement is { } music)
            music.Active = true;
    }

    /// <summary>The player does not meet whom he has blocked, not even on his own page.</summary>
    protected virtual void DeleteBlockedAvatars(IReadOnlyList<AvatarElement> avatarElements)
    {
        GenericPopupHelper.ShowPopup(
            "VYX2_ARTBOOK_BLOCKEDUSERS_HEADLINE", "VYX2_ARTBOOK_BLOCKEDUSERS_TEXT", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        foreach (var avatar in avatarElements)
            DeleteElement(avatar);
    }

    protected virtual void FilterText(IFilteredTextContainer container) =>
        FilterTextOf(container).Detach("The words on a page could not be checked");

    /// <summary>The text as others may read it. Without an answer it stays as it is: the store checks it again.</summary>
    protected static async Task<string> FilterText(string text, CancellationToken token)
    {
        if (string.IsNullOrWhiteSpace(text))
            return "";

        var answer = await UgcManager.PreCheckText(text, token);
        return answer?.GetFilteredText() ?? text;
    }

    /// <summary>What the shop of the editors has with all of the tags.</summary>
    protected static async Task<IEnumerable<VYXItemRelation>> GetShopListings(IReadOnlyList<string> tagIds, CancellationToken token)
    {
        var shop = await Services.Require<IManagedShopService>().LookUpShop(ShopId, null, token);
        var listings = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, tagIds, page: 1, pageSize: 100, token);
        return listings.OfType<VYXItemRelation>();
    }

    private static async Task<VYXItemRelation?> FindDefaultBackground(CancellationToken token) => (await GetShopListings([ItemTags.Default], token)).FirstOrDefault();

    private async Task CreateNewDocument()
    {
        isCreatingNew = true;
        await Viewer.SetModel(CreateNewModel(), EditorToken);
        await AddDefaultElements(EditorToken);
        if (TargetUGCElement is not null)
            Deselect();
        Viewer.RememberAsStored();
        isCreatingNew = false;
        isDocumentReady = true;
        ShowWhenReady();
    }

    private async Task FilterTextOf(IFilteredTextContainer container)
    {
        var text = container.GetText();
        var filtered = await FilterText(text, EditorToken);

        // An answer counts only for the words that were sent.
        if (filtered != text && ((UGCElement)container).IsAlive() && container.GetText() == text)
            container.SetText(filtered);
    }

    private void OnLoaded()
    {
        memoryUsageCalculator.Reset();
        BackgroundElement = null;
        MusicElement = null;
        EffectElement = null;
        AvatarCount = 0;
        List<UGCElement> shown = [];
        List<AvatarElement> blocked = [];
        for (var elements = GetElementEnumerator(); elements.MoveNext();)
        {
            if (!elements.Current.IsAlive())
                continue;

            var element = elements.Current;
            memoryUsageCalculator.ElementAdded(element.GetModel()!);
            FollowText(element);
            if (element is AvatarElement)
                AvatarCount++;
            if (element is AvatarElement stranger && Managers.RelationshipManager.IsBlockedBySelf(stranger.GetAvatarProfileId()))
                blocked.Add(stranger);
            else
                shown.Add(element);
            Keep(element);
        }

        if (blocked.Count > 0)
            DeleteBlockedAvatars(blocked);
        Manipulator.AddElements(shown);
        TellShopOfDocument(shown);
        SetupFeatureSpecificStuffWhenLoaded();
        hasLoaded = true;
        isDocumentReady = !isCreatingNew;
        ShowWhenReady();
    }

    private void Keep(UGCElement element)
    {
        if (element.Static)
        {
            BackgroundElement = element;
            Manipulator.RegisterAsBackground(element);
        }
        else if (element is MusicElement music)
        {
            MusicElement = music;
        }
        else if (element is EffectElement effect)
        {
            EffectElement = effect;
        }
    }

    private void FollowText(UGCElement element)
    {
        if (element is IFilteredTextContainer text)
            text.TextUpdated += FilterText;
    }
}
