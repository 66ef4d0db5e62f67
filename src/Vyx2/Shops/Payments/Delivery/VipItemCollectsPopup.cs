/*
 * Takes the popup from its opening parameters to the claim. SetupComponents prepares the stage and
 * starts Fill, which loads a copy of each item and lets SetupItems open one renderer for it. The
 * renderers' edit buttons lead into the editing half of the class, which changes those copies in
 * place. ClaimRewards then hands each entry with its edited copy to the handler and closes the
 * popup. The list of renderers is shared by both halves and decides the layout as well as what is
 * claimed.
 */
using Engine.Animation;
using Engine.Input;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows items that the player can claim. He can colour and adjust them first, and then claims all of them at once.</summary>
public sealed partial class VipItemCollectsPopup : UILoadable
{
    public const string ItemsKey = "VIP_COLLECTS_ITEM_LIST";
    public const string HeaderLocaleKey = "HEADER_LOCALE_KEY";
    public const string CollectsKey = "COLLECTS_KEY";
    public const string CollectsHandler = "COLLECTS_HANDLER_KEY";

    private const int ItemsInOneRow = 3;

    /// <summary>
    /// Filled once by SetupItems. Arrange, the claim and the disposal all go through this list.
    /// </summary>
    private readonly List<VipItemCollectsRenderer> renderers = [];

    /// <summary>The parameters with which the popup was opened; null if one of them is missing.</summary>
    public (IReadOnlyList<IItemCollect> Items, string HeaderLocale, string CollectsKey, ICollectsHandler Handler)? AllData =>
        (Parameter(ItemsKey), Parameter(HeaderLocaleKey), Parameter(CollectsKey), Parameter(CollectsHandler))
            is (IReadOnlyList<IItemCollect> items, string header, string key, ICollectsHandler handler) ? (items, header, key, handler) : null;

    /// <summary>Whether the player has claimed the items. The server's answer may still be pending.</summary>
    public bool WasClaimed { get; private set; }

    private UIBase FirstRow => Part("pack-first-row");

    private UIBase SecondRow => Part("pack-second-row");

    private ButtonUI ClaimButton => Part<ButtonUI>("pack-claim");

    private ButtonUI DoneButton => Part<ButtonUI>("pack-done");

    /// <summary>
    /// A null collectsKey is accepted here, but AllData is then null and Fill closes the popup
    /// without showing items.
    /// </summary>
    public static Dictionary<string, object?> CreateParametersObject(
        IReadOnlyList<IItemCollect> items, string headerLocale, string? collectsKey, ICollectsHandler handler) =>
        new() { [ItemsKey] = items, [HeaderLocaleKey] = headerLocale, [CollectsKey] = collectsKey, [CollectsHandler] = handler };

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "purchased_pack_popup";
        RegisterDependency<TextAsset>(VipItemCollectsRenderer.ID, checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (AllData?.CollectsKey == CollectTypeConstants.PackageBundleItemCollectKey)
            KeepUntilClaimed();
        // The Animator property reads this component from the stage, so it has to be added before
        // an item can be edited.
        Stage.SceneObject.AddComponent<ShrinkToFit>().Margin = 0f;
        Stage.SceneObject.AddComponent<Animator>().Controller = App.Resources.Load<AnimatorController>("config/animators/item_collects_editor");
        Part("pack-rays").SceneObject.AddComponent<Animator>().Controller = App.Resources.Load<AnimatorController>("config/animators/turning_rays");
        OpenGiftPopupBase.LoadParticles(OpenGiftPopupBase.BurstParticleKey, Part("pack-burst").Transform, play: true, Lifetime)
            .Detach("There is no confetti for a reward");
        // Runs while there are no renderers yet, which hides the claim button and gives the stage
        // its basic size until Fill has finished.
        Arrange();
        Fill().Detach("The player does not see the things that wait for him");
    }

    /// <summary>Loads the items to claim. Each entry gets its own copy, even if two entries are the same item.</summary>
    private static async Task<List<(IItemCollect Collect, VYXItemRelation Item)>> GetItemTemplates(IReadOnlyList<IItemCollect> collects, CancellationToken ct)
    {
        // Entries without a lookup id are left out of the request, and the join below drops them
        // too.
        List<string> ids = [.. collects.Select(collect => collect.ItemTemplateLookupId).OfType<string>()];
        var templates = await Services.Require<IManagedItemDescriptionService>().GetItemRelationsFromLookUpAsync(ids, ct);
        // Pairs each entry with its template in the order of the entries; an entry without a
        // template is dropped. The copy is needed because SetNewColors writes to the item: if two
        // entries shared one object, colouring the first would also colour the second.
        var found = collects
            .Join(
                templates.OfType<VYXItemRelation>(),
                collect => collect.ItemTemplateLookupId,
                item => item.Item.LookUpId,
                (collect, item) => (collect, (VYXItemRelation)item.Clone()))
            .ToList();
        // Only reported, not thrown. The empty list goes on to Fill, which closes the popup
        // because no renderer was made.
        if (found.Count == 0)
            Report.Error("Failed to get vip item collects items", $"Lookup size:({ids.Count}) id's: {string.Join(", ", ids)}");
        // Runs after the cloning, so the copies are passed and not the objects that the service
        // returned.
        CampaignItemHelper.UpdateItemsIfCustomized(found.Select(pair => pair.Item2));
        return found;
    }

    /// <summary>Ignores clicks outside the popup, because bought items are not the player's until claimed. Escape still closes it.</summary>
    private void KeepUntilClaimed()
    {
        OverlaySettings!.CloseOnClick = false;
        OverlaySettings.OverlayClicked += () =>
        {
            if (App.Input.WasKeyPressed(Key.Escape))
                Close();
        };
    }

    private object? Parameter(string key) => Parameters?.GetValueOrDefault(key);

    private async Task Fill()
    {
        try
        {
            if (AllData is not { } data)
                return;

            Part<TextUI>("pack-header").SetLocalizeKey(data.HeaderLocale);
            var items = await GetItemTemplates(data.Items, Lifetime);
            SetupItems(items);
        }
        finally
        {
            // Covers missing parameters, an empty result and a failed load alike, so that no empty
            // popup stays open. The popup may have been closed during the await, hence the check
            // that it is alive.
            if (renderers.Count == 0 && this.IsAlive())
                Close();
        }
    }

    private void SetupItems(List<(IItemCollect Collect, VYXItemRelation Item)> items)
    {
        foreach (var (index, (collect, item)) in items.Index())
        {
            var renderer = Managers.UIManager.Open<VipItemCollectsRenderer>("Back", DontDestroy, VipItemCollectsRenderer.CreateParameters(item, collect), fadeInOnShow: false);
            // Up to three items share the first row. From four on, odd indexes go to the first row
            // and even ones to the second: with 5 items, 1 and 3 are above and 0, 2 and 4 below.
            // Arrange relies on the second row being at least as long.
            renderer.Transform.SetParent((items.Count <= ItemsInOneRow || index % 2 == 1 ? FirstRow : SecondRow).Transform, keepWorldPlacement: false);
            renderer.ColorButtonClicked += OpenColorPicker;
            renderer.FaceAdjustmentButtonClicked += OpenFaceAdjustment;
            // Arrange skips renderers that are not loaded, so each one triggers it again when it
            // is ready. The call at the end of this method covers those that are ready already.
            renderer.Loaded += _ => Arrange();
            renderers.Add(renderer);
            if (item is CarriableItemRelation)
                EventBus.Instance.Publish(new CarriablesInventoryEvent(CarriablesInventoryEvent.EventType.ItemBought));
        }

        // Connected only after the loop, so a claim cannot run on a partly filled list.
        ClaimButton.Clicked += ClaimRewards;
        DoneButton.Clicked += CheckValidColor;
        Arrange();
    }

    private void ClaimRewards()
    {
        // Removed first, so that a second click cannot claim the same items again.
        ClaimButton.Clicked -= ClaimRewards;
        WasClaimed = true;
        // Cannot be null here, because the button is connected only after Fill has found all
        // parameters.
        var (_, _, collectsKey, handler) = AllData!.Value;
        foreach (var renderer in renderers)
            handler.ClaimItemCollects(collectsKey, renderer.CollectsItem!, renderer.ItemRelation);
        // Comes after the loop, because disposing the popup also closes the renderers from which
        // the claims are read. Only then are further items asked for.
        Close();
        new PurchasedItemsCollectsHandler().TryGetMoreItemCollects();
    }
}
