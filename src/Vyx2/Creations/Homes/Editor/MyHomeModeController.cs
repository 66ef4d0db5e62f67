/*
 * Keeps the mode of a home and turns the editor's button events into mode switches, saving,
 * leaving or a change of style. SwitchMode moves the chat room, main UI, editor, shop and music
 * over together. Saving and leaving pass through Run, which lets one flow at a time proceed, hides
 * the shop meanwhile and handles cancellation and service errors. The current instance is shared
 * statically, so that other code can ask for the mode or save before leaving.
 */
using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Switches a home between living in it and furnishing it, and carries out the actions of the editor's buttons.</summary>
public sealed class MyHomeModeController : ZephraBehaviour
{
    private const float FadeSeconds = 1f;
    private const string PublishingCancelled = "MyHomeModeController:Publish - Publish MyHome sequence was cancelled";

    private static readonly StaticState<MyHomeModeController?> Current = new(() => null);

    /// <summary>
    /// Set only by Run; a request that arrives while it is true is dropped, not queued.
    /// </summary>
    private bool isFlowRunning;

    public enum ModeType
    {
        edit = 1,
        normal = 2,
        test = 3,
    }

    public static MyHomeModeController? Instance => Current.Value.OrNull();

    /// <summary>Whether the player is furnishing his home. Meanwhile nothing may close his shop.</summary>
    public static bool IsEditing => Instance is { CurrentMode: ModeType.edit };

    public ModeType InitialMode { get; set; } = ModeType.normal;

    /// <summary>
    /// Starts as normal, so an InitialMode of normal makes the first SwitchMode return without
    /// doing anything.
    /// </summary>
    public ModeType CurrentMode { get; private set; } = ModeType.normal;

    /// <summary>The music that plays while the player furnishes his home, and its volume.</summary>
    public static (string Name, float Volume) FurnishingMusic => (Config.EditingAmbientMusic, Config.EditingAmbientMusicVolume);

    private static MyHomeConfig Config => ConfigProvider.Instance.MyHomeConfig;

    private MyHomeViewer Home => this.Get<MyHomeViewer>()!;

    public static void SetMainUIVisible(bool isVisible)
    {
        foreach (var part in (ReadOnlySpan<PersistentUIType>)
        [
            PersistentUIType.ChatUI, PersistentUIType.MainUIBottomRight, PersistentUIType.MainUITopLeft, PersistentUIType.MainUITopRight, PersistentUIType.MainUIBottomLeft,
            PersistentUIType.MainUITop,
        ])
        {
            PersistentUIManager.Instance.SetVisibility(part, isVisible);
        }
    }

    public static void PlayAmbientSoundNoAwait(string name, float volume) => Managers.AudioManager.PlayAmbientSound(name, volume, FadeSeconds);

    public void SwitchMode(ModeType mode)
    {
        if (mode == CurrentMode)
            return;

        // Set before the events below are published, so that a handler asking IsEditing gets the
        // new mode.
        CurrentMode = mode;
        // The test mode gets an empty name, which the length check below turns into no change of
        // music.
        var (music, volume) = mode switch
        {
            ModeType.normal => (Config.DefaultAmbientMusic, Config.DefaultAmbientMusicVolume),
            ModeType.edit => FurnishingMusic,
            _ => ("", 1f),
        };
        if (mode == ModeType.normal)
        {
            BeginToLive();
        }
        else if (mode == ModeType.edit)
        {
            BeginToFurnish();
            TellTour();
        }

        // A song placed in the home takes precedence over the default music in normal mode, but
        // not over the furnishing music. A configured volume of 0 is played as 1, while 0.4 stays
        // 0.4.
        if (music.Length > 0 && (mode == ModeType.edit || !Home.MusicElement.IsAlive()))
            PlayAmbientSoundNoAwait(music, Maths.Same(volume, 0f) ? 1f : volume);
        Home.UpdateMusicTrackName();
    }

    public void Publish() => Run(PublishHome, PublishingCancelled).Detach("A home could not be published");

    /// <summary>Saves the home of a player who then goes elsewhere. He still enters it first, because that is how his guests see what has changed.</summary>
    /// <returns>False if it was not saved.</returns>
    public async Task<bool> SaveToLeave()
    {
        // Stays false if Run drops the request, or if the flow is cancelled or ends in a
        // ServiceException, since Run swallows both.
        var isSaved = false;
        await Run(async () => isSaved = await PublishHome(), PublishingCancelled);
        return isSaved;
    }

    public void Cancel() => Run(LeaveOrPublish, "Cancel MyHome Editing sequence was cancelled")
        .Detach("The furnishing of a home could not be left");

    /// <summary>Leads back into the home if the shop for furnishing does not open, since only its frame has the way out.</summary>
    public void GiveUpFurnishing()
    {
        if (CurrentMode != ModeType.edit)
            return;

        EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
        Cancel();
    }

    public void Reset() => CurrentMyHomeEditor.Value?.LayoutChangeAttempt();

    protected override void OnAwake()
    {
        base.OnAwake();
        Current.Value = this;
        SwitchToInitialMode().Detach("A home did not open in its mode");
        this.Listen<MyHomeEditorEvent>(OnEditorEvent);
    }

    protected override void OnDestroyed()
    {
        // Clears the entry only if it is still this controller's, so that a successor which has
        // already registered is kept.
        if (Current.Value == this)
            Current.Value = null;
        base.OnDestroyed();
    }

    private static void BeginToLive()
    {
        CurrentMultiplayerChatRoom.Value?.Enabled = true;
        SetMainUIVisible(true);
        Managers.ViewManager.CloseAll<ShopLayoutComponent>(force: false);
        CurrentMyHomeEditor.Value?.Enabled = false;
        EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Show));
        EventBus.Instance.Publish(new ChatroomShopManagerEvent(ChatroomShopManagerEventType.CloseCurrentShop));
    }

    private static void BeginToFurnish()
    {
        ChatRoomManager.Instance.BeginRequest();
        CurrentMultiplayerChatRoom.Value?.Enabled = false;
        SetMainUIVisible(false);
        CurrentMyHomeEditor.Value?.Enabled = true;
        CurrentMyHomeEditor.Value?.InitializeManipulator();
        EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Hide));
        EventBus.Instance.Publish(new ChatroomShopManagerEvent(ChatroomShopManagerEventType.OpenMyHomeShop));
    }

    /// <summary>Completes the introduction quest's step of choosing furniture if there is some; resets it if the home is still empty.</summary>
    private void TellTour()
    {
        // One piece with an inventory id or a shop listing id is enough. Props with neither do not
        // count, so a home holding only those resets both the selecting and the dragging step.
        if (Home.GetAllProps().Exists(prop => prop.Model is { InventoryId.Length: > 0 } or { ShopListingId.Length: > 0 }))
            IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_myhome_7_SelectAFurniture).Detach("The intro quest did not hear of the furniture");
        else
            IntroQuest.Undo(IntroQuestId.intro_quest_2022_myhome_7_SelectAFurniture, IntroQuestId.intro_quest_2022_myhome_8_DragAFurniture);
    }

    private async Task SwitchToInitialMode()
    {
        // MyHomeEditor registers itself in its own OnAwake. Switching at once could come before
        // that, and the null-conditional calls would then silently skip enabling the editor.
        await App.Loop.EndOfFrame(Lifetime);
        SwitchMode(InitialMode);
    }

    private void OnEditorEvent(MyHomeEditorEvent e)
    {
        switch (e.Type)
        {
            // Has to stand before the plain case below, which would otherwise catch the click and
            // start furnishing without the kept work. With nothing kept, or when already editing,
            // the click falls through to it.
            case MyHomeEditorEvent.EventType.EditButtonClicked when CurrentMode != ModeType.edit && UGCManager.FindKept(UGCTypeStrings.MyHome) is { } kept:
                UnsavedHome.GoOn(this, CurrentMyHomeEditor.Value!, kept).Detach("The furnishing of a home did not go on");
                break;
            case MyHomeEditorEvent.EventType.EditButtonClicked:
                SwitchMode(ModeType.edit);
                break;
            case MyHomeEditorEvent.EventType.SaveButtonClicked:
                Publish();
                break;
            case MyHomeEditorEvent.EventType.BackButtonClicked:
                Cancel();
                break;
            case MyHomeEditorEvent.EventType.ResetLayoutClicked:
                Reset();
                break;
        }
    }

    /// <summary>Saves or leaves, one at a time. If the player is still furnishing afterwards, the shop is shown again.</summary>
    private async Task Run(Func<Task> flow, string cancelled)
    {
        // Also refuses while a new room is loading, because the home is empty then and saving
        // would store it like that. The caller gets a task that completes normally.
        if (isFlowRunning || CurrentMyHomeEditor.Value is { IsMoving: true })
            return;

        isFlowRunning = true;
        EventBus.Instance.Publish(new ShopUIEvent(ShopUIEvent.EventType.Hide));
        try
        {
            await flow();
        }
        catch (OperationCanceledException)
        {
            Log.Warning(cancelled);
        }
        catch (ServiceException e)
        {
            Log.Warning($"A home was not saved: {e.Message}");
            NotSavedPopup.Open(e);
        }
        finally
        {
            // Runs for other exceptions too, which then reach the caller; without it, one failure
            // would block later saves.
            isFlowRunning = false;
            // The flow may have led to another room and destroyed this controller, or ended the
            // furnishing; in both cases the shop stays hidden.
            if (this.IsAlive() && CurrentMode == ModeType.edit)
                EventBus.Instance.Publish(new ShopUIEvent(ShopUIEvent.EventType.Show));
        }
    }

    private async Task<bool> PublishHome()
    {
        // A refusal counts as not saved, and the player goes on furnishing.
        if (!await UnsavedHome.MayReplaceHome(Home))
            return false;

        using var publishing = new PublishMyHomeSequence(CurrentMyHomeEditor.Value!);
        // Not tied to Lifetime, so the destruction of this controller does not cancel a save
        // halfway.
        return await publishing.Run(CancellationToken.None);
    }

    private async Task LeaveOrPublish()
    {
        // False means that the home is to be published instead of left. The result of PublishHome
        // is not needed here, as Run looks at the mode afterwards.
        if (!await new CancelMyHomeEditingSequence(Home).Run(Lifetime))
        {
            await PublishHome();
            return;
        }

        // If the home could not be entered again, the player is now in another room.
        if (!this.IsAlive())
            return;

        // Ends edit mode before Run's finally block checks it, so the shop is not shown again.
        SwitchMode(ModeType.normal);
        await Home.ShowOwnerUI(Lifetime);
    }
}
