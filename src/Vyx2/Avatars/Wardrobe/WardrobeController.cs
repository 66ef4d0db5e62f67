using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>
/// Opens the wardrobe's screen, and closes it when the player is finished. "Done" first makes sure that he owns the whole outfit, and
/// saves it. "Back" closes without saving, but asks first if he has put on items of his own.
/// </summary>
public sealed class WardrobeController : ZephraBehaviour, IUnsavedWork
{
    /// <summary>The delay in seconds before the room returns, so that the player sees what he has bought.</summary>
    private const double SecondsBeforeExit = 1;

    private WardrobeUI? layout;
    private bool isSaving;

    public static void CloseFeature() => EventBus.Instance.Publish(new WardrobeUIEvent(WardrobeUIEvent.EventType.CloseRequested, layout: null));

    /// <summary>Waits for running purchases. Otherwise their items would be offered again, put on during the save, or not be known as the player's own.</summary>
    public static async Task LetPurchasesEnd(CancellationToken token)
    {
        if (!BasketModel.IsAnyBuying)
            return;

        ClickBlocker.Show();
        try
        {
            await App.Loop.Until(() => !BasketModel.IsAnyBuying, token);
            await App.Loop.NextFrame(token);
        }
        finally
        {
            ClickBlocker.Hide();
        }
    }

    /// <summary>Asks the player whether he keeps on the things of his own that he has put on. If so, they are saved before he goes.</summary>
    public async Task<bool> MayLeave() =>
        SkeletalAvatarPreview.Instance is not { } preview
        || await KeepOnQuestion.MayLeave(preview, preview.HasOwnThingsPutOn, Save, preview.ResetAvatarModel, Lifetime);

    public void TryExit() => CloseIf(Save()).Detach("The wardrobe could not be left");

    protected override void OnAwake()
    {
        this.Listen<SkeletalAvatarPreviewEvent>(HandleAvatarPreviewEvent);
        this.Listen<WardrobeUIEvent>(HandleUIEvent);
    }

    protected override void OnStart() => Initialize(Lifetime).Detach("Initialize");

    /// <summary>Closes the screen. A room does that itself, but the wardrobe may also be open in another scene.</summary>
    protected override void OnDestroyed() => layout.OrNull()?.Close();

    private static void HandleAvatarPreviewEvent(SkeletalAvatarPreviewEvent e) =>
        WardrobeModel.Instance.AvatarPreviewInitialized |= e.Type == SkeletalAvatarPreviewEventType.Initialized;

    /// <summary>Saves the outfit if it has changed. Returns false if that fails.</summary>
    private static async Task<bool> SetAvatar(SkeletalAvatarPreview preview)
    {
        var hasChanged = preview.HasInventoryItemsChanged();
        return (!hasChanged && !preview.HasFailedToSave)
            || await Controllers.Get<AvatarSavingController>().SaveOutfit(preview, hasChanged, preview.RememberAsSaved);
    }

    private void HandleUIEvent(WardrobeUIEvent e)
    {
        if (e.Type == WardrobeUIEvent.EventType.ClickedDoneButton)
            TryExit();
        else if (e.Type == WardrobeUIEvent.EventType.ClickedBackButton)
            CloseIf(MayLeave()).Detach("The wardrobe did not close");
    }

    private static async Task CloseIf(Task<bool> mayClose)
    {
        if (await mayClose)
            CloseFeature();
    }

    /// <summary>Leads back to the room, since only the screen has buttons that do.</summary>
    private static void GiveUp()
    {
        CloseFeature();
        EventBus.Instance.Publish(new GenericErrorPopupEvent());
    }

    private async Task Initialize(CancellationToken token)
    {
        layout = Managers.UIManager.Open<WardrobeUI>(nameof(UIConfig.FixedLayers.Back), fadeInOnShow: false);
        layout.Failed += _ => GiveUp();
        await App.Loop.Until(() => layout.IsLoaded() && WardrobeModel.Instance.AvatarPreviewInitialized, token);
        EventBus.Instance.Publish(new WardrobeUIEvent(WardrobeUIEvent.EventType.Initialized, layout));
    }

    /// <summary>Saves the outfit once the player owns all of it. Returns false if he stays because he does not, or if saving fails.</summary>
    private Task<bool> Save()
    {
        if (isSaving || !WardrobeModel.Instance.AvatarPreviewInitialized)
            return Task.FromResult(false);

        var saving = TrySave(Lifetime);
        App.Lifecycle.FinishBeforeQuit(saving);
        return saving;
    }

    private async Task<bool> TrySave(CancellationToken token)
    {
        isSaving = true;
        try
        {
            await LetPurchasesEnd(token);
            var handler = new WardrobeBuyOrRemoveHandler();

            // During the intro quest the player is not asked to buy anything. Items that he only tried on are taken off instead.
            if (TourGuide.IsLeadingIn("wardrobe"))
                await handler.TakeOffUnownedItems(token);
            if ((await new BuyOrRemoveSequence().Run(handler, token)).StillContainsUnownedItems)
                return false;

            // Check the avatar itself once more, because the list contains only what the avatar wore when the list was opened.
            ClickBlocker.Show();
            layout.OrNull()?.IsLeaving = true;
            var moment = App.Loop.Seconds(SecondsBeforeExit, token);
            if ((await handler.FindMissing(token)).Count > 0 || !await SetAvatar(SkeletalAvatarPreview.Instance!))
                return false;

            await moment;
            var step = IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_dressup_2_WearSomething);
            App.Lifecycle.FinishBeforeQuit(step);
            step.Detach("The intro quest did not hear of the outfit");
            return true;
        }
        finally
        {
            isSaving = false;
            layout.OrNull()?.IsLeaving = false;
            ClickBlocker.Hide();
        }
    }
}
