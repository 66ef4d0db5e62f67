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

    /// <summary>How long a new page waits for the shop's background before it gets a plain white one.</summary>
    private static readonly TimeSpan PatienceWithShop = TimeSpan.FromSeconds(3);

    private bool isCreatingNew;
    private bool hasLoaded;

    /// <summary>What the filter has hidden since all words are being checked; null while it checks single texts.</summary>
    private List<PreCheckTextResponseData>? hidden;

    /// <summary>The shop's free background for new pages; null until it is first needed.</summary>
    public VYXItemRelation? DefaultBackgroundShopItem { get; private set; }

    /// <summary>Whether the page has loaded, so that elements can be put on it.</summary>
    protected virtual bool HasPage => hasLoaded;

    /// <summary>
    /// Waits until the player can put elements on the page. On a slow connection he sees a new one before it has got its first elements, which would replace
    /// what he chose.
    /// </summary>
    public Task WaitForPage(CancellationToken token) => App.Loop.Until(() => HasPage && !isCreatingNew, token);

    public override void CreateNew() => CreateNewDocument().Detach("A new creation could not be begun");

    protected override Task<bool> SaveToLeave() => ArtBookEditorUI.Instance?.SaveToLeave() ?? Task.FromResult(false);

    protected virtual UGCModel CreateNewModel()
    {
        var model = new UGCModel { Elements = [] };
        model.SetVersionToLatest();
        return model;
    }

    protected virtual Task AddDefaultElements(CancellationToken token) => LayBackground(own: null);

    /// <param name="own">A background that the player has used before; null for a white one.</param>
    private async Task LayBackground(UGCElementModel? own)
    {
        if (await AddBackground(await CreateBackgroundModel(own, EditorToken)) is { } background)
            TellShopOfElement(background);
    }

    /// <summary>Copies the player's own background. Without one, creates the shop's free one, or a plain white one if the shop cannot be reached.</summary>
    protected async Task<UGCElementModel> CreateBackgroundModel(UGCElementModel? own, CancellationToken token)
    {
        if (own is not null)
            return CopyOf(own);

        try
        {
            DefaultBackgroundShopItem ??= await FindDefaultBackground(token).WaitAsync(PatienceWithShop, token);
            if (DefaultBackgroundShopItem is { } item && await CreateFromShop(item, token) is ColorableUGCElementModel background)
            {
                // The shop's own copy has the colour that was last tried on it.
                background.Colors = item.DefaultColors;
                return background;
            }
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Warning($"The shop gives no background for a new page: {e.Message}");
        }

        return new QuadElementModel();
    }

    /// <summary>Sets up what only this kind of creation has, as soon as a document has loaded.</summary>
    protected virtual void SetupFeatureSpecificStuffWhenLoaded()
    {
        if (MusicElement is { } music)
            music.Active = true;
    }

    /// <summary>Removes the avatars of these players.</summary>
    public void TakeOut(string[] players)
    {
        foreach (var avatar in AllElements().OfType<AvatarElement>().Where(avatar => players.Contains(avatar.GetAvatarProfileId())).ToList())
            TakeOut(avatar);
    }

    protected virtual void TakeOut(AvatarElement avatar) => DeleteElement(avatar);

    /// <summary>Removes the avatars of players whom the author has blocked, and tells him about it.</summary>
    protected virtual void DeleteBlockedAvatars(IReadOnlyList<AvatarElement> avatarElements)
    {
        GenericPopupHelper.ShowPopup(
            "VYX2_ARTBOOK_BLOCKEDUSERS_HEADLINE", "VYX2_ARTBOOK_BLOCKEDUSERS_TEXT", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        foreach (var avatar in avatarElements)
            DeleteElement(avatar);
    }

    protected virtual void FilterText(IFilteredTextContainer container) =>
        FilterTextOf(container).Detach("The words on a page could not be checked");

    /// <summary>
    /// Checks all words anew after a refusal, since some can have been written while the filter did not answer. The player has just read that some are not
    /// okay, so he is told only of those that are hidden for another reason, and once.
    /// </summary>
    public async Task FilterAllTexts()
    {
        var found = hidden = [];
        try
        {
            await FilterEachText();
        }
        finally
        {
            hidden = null;
        }

        if (found.Exists(PreCheckTextHandler.IsUnsafe))
            UnsafeWords.Explain()?.MoveToFoot();
    }

    protected virtual async Task FilterEachText()
    {
        Viewer.Title = await FilterText(Viewer.Title ?? "", EditorToken);
        foreach (var text in AllElements().OfType<IFilteredTextContainer>().ToList())
            await FilterTextOf(text);
    }

    /// <summary>Returns the text with forbidden words replaced, and tells the player why. If the check fails, the text stays unchanged: the store checks it again.</summary>
    protected async Task<string> FilterText(string text, CancellationToken token)
    {
        if (string.IsNullOrWhiteSpace(text))
            return "";

        if (await UgcManager.PreCheckText(text, token) is not { } answer)
            return text;

        if (answer.HasFilteredData() && hidden is not null)
            hidden.Add(answer);
        else if (answer.HasFilteredData())
            PreCheckTextHandler.Explain(answer);
        return answer.GetFilteredText();
    }

    /// <summary>Finds the items in the editors' shop that have all of the tags.</summary>
    protected static async Task<IEnumerable<VYXItemRelation>> GetShopListings(IReadOnlyList<string> tagIds, CancellationToken token)
    {
        var shop = await Services.Require<IManagedShopService>().LookUpShop(ShopId, null, token);
        var listings = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, tagIds, page: 1, pageSize: 100, token);
        return listings.OfType<VYXItemRelation>();
    }

    private static async Task<VYXItemRelation?> FindDefaultBackground(CancellationToken token) => (await GetShopListings([ItemTags.Default], token)).FirstOrDefault();

    private async Task AwaitPage()
    {
        await App.Loop.Until(() => HasPage, EditorToken);
        SplashScreenHider.OnDocumentReady();
    }

    private async Task CreateNewDocument()
    {
        isCreatingNew = true;
        var token = EditorToken;
        await Viewer.SetModel(CreateNewModel(), token);
        try
        {
            await AddDefaultElements(token);
        }
        finally
        {
            // Without its first elements, the page can be filled all the same.
            if (!token.IsCancellationRequested)
            {
                Viewer.RememberAsStored();
                isCreatingNew = false;
            }
        }
    }

    private async Task FilterTextOf(IFilteredTextContainer container)
    {
        var text = container.GetText();
        var filtered = await FilterText(text, EditorToken);

        // The player may have changed the text while it was being checked.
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
        foreach (var element in AllElements())
        {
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
