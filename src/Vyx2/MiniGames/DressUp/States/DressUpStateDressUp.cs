/*
 * Runs the dressing phase: on entry it starts the countdown, shows the garments on offer and
 * switches the chat input off. WardrobeUpdated fills the list again while the state lasts. OnExit
 * calls Dispose, which also runs alone when the scene closes, so whatever must be undone in both
 * cases belongs there.
 */
using System.Globalization;
using Engine.Text;
using Vyx2.Analytics;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Vyx2.Social;

namespace Vyx2.MiniGames;

/// <summary>The state in which the player chooses his clothes.</summary>
public sealed class DressUpStateDressUp(DressUpController controller, IEventBus eventBus) : DressUpStateBase(controller)
{
    public static readonly int TriggerDressupPhase = Hash("dressup_phase");

    /// <summary>
    /// The colour tag stays open, so the theme appended in OnEnter takes the colour.
    /// </summary>
    private readonly string baseText = Managers.LocalizationManager.Translate("VYX2_DRESSUP_DRESS_LIKE") + "<color=#F7D774>";

    public override void OnEnter()
    {
        base.OnEnter();
        ProfilePopup.GiveWay();
        DressUpSounds.PlayMusic(DressUpSounds.MUSIC_DRESSING);
        Contestants.SetDressUpState();
        // The end is a clock time: at 100 with 25 seconds left it is 125, so a latecomer gets only
        // the rest.
        UiModel.CountdownEnd = App.Clock.Time + GameValues.DressUpTimeRemainingSeconds;
        Controller.SetStageTrigger(TriggerDressupPhase);
        Controller.GetService()!.WardrobeUpdated += OnWardrobeUpdated;
        RefreshWardrobeItems();
        UiModel.SetThemeText(QuizConstants.RoundNumber, [GameValues.CurrentRound.ToString(CultureInfo.InvariantCulture)]);
        // Escaping keeps markup characters in the theme from acting as tags.
        UiModel.SetGameText($"{baseText} {RichText.Escape(GameValues.Theme ?? "")}", translate: false);
        UiModel.ClothesMenuVisible = true;
        eventBus.Publish(new ToggleChatInputEvent(false));
    }

    public override void OnExit()
    {
        foreach (var podium in Contestants.Podiums)
            podium.ResetState();
        DressUpSounds.StopMusic();
        DressUpSounds.Play(DressUpSounds.SOUND_GONG);
        UiModel.SetGameText("", translate: false);
        Dispose();
        base.OnExit();
    }

    /// <summary>Turns the chat on again, because the room to which the player may return needs it.</summary>
    public override void Dispose()
    {
        Controller.GetService()?.WardrobeUpdated -= OnWardrobeUpdated;
        eventBus.Publish(new ToggleChatInputEvent(true));
        base.Dispose();
    }

    private void RefreshWardrobeItems()
    {
        var items = new List<IVyxAvatarItemModel>();
        foreach (var payload in GameValues.Wardrobe?.Items ?? [])
        {
            // Garments that cannot be built are left out; the rest are still offered.
            if (DressUpHelper.TryCreateVyxAvatarFromData(payload, out var item))
                items.Add(item);
        }

        UiModel.WardrobeItems = items;
    }

    private void OnWardrobeUpdated()
    {
        RefreshWardrobeItems();
        QuillfenEntityActionHandler.CreateEvent(nameof(QuillfenFeatureName.game_dressup), "refresh_items", "hard", "-1");
    }
}
