/*
 * Shows three homes and keeps the clicked one in selectedHome, from which ShowSelection redraws
 * the markers, the question, the crown and the confirm button. Confirming only passes the number
 * to OnHomeSelectedCallback; HomeSelectionController, which opens the screen, decides there
 * whether the player may have that home. It sets IsReset and the callbacks after opening, so the
 * title is shown both when the components are set up and when IsReset changes later.
 */
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets the player choose one of three styles for his home. The code that opens the screen also has to close it.</summary>
public sealed class FirstHomeSelectorUI : UILoadable
{
    private const int Homes = 3;
    private const string FIRST_HOME_TITLE_KEY = "VYX2_MYHOME_UNLOCKED_HOME";
    private const string RESET_HOME_TITLE_KEY = "VYX2_HOME_SELECT_STYLE";

    /// <summary>
    /// Null until the first click, because 0 is already a home.
    /// </summary>
    private int? selectedHome;
    private ButtonUI confirmButton = null!;

    /// <summary>Called with the number of the chosen style: 0, 1 or 2.</summary>
    public Action<int>? OnHomeSelectedCallback { get; set; }

    public Action? OnDestroyedCallback { get; set; }

    /// <summary>Whether the player already has a home and is changing its style.</summary>
    public bool IsReset
    {
        get;
        set
        {
            // Before loading, the value is only stored, and SetupComponents shows the title that
            // belongs to it.
            field = value;
            if (IsLoaded())
                ShowTitle();
        }
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Id = ResourceId = "first_home_selector";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        foreach (var home in Enumerable.Range(0, Homes))
            this.OnClick($"home-{home}", () => Select(home));
        this.OnClick("home-close", Close);
        // The value is present here, since ShowSelection keeps the button disabled until a home is
        // selected.
        confirmButton = this.OnClick("home-confirm", () => OnHomeSelectedCallback?.Invoke(selectedHome!.Value))!;
        VIPGating.TurnInto(GetComponentByName<UIBase>("members")!, VIPGatingEventType.BECOME_VIP_TO_UNLOCK_VIP_HOME);
        // A change of membership can open or close the VIP home while the screen is showing, so
        // the crown and the button are worked out again.
        this.Listen<MembershipEvent>(_ => ShowSelection());
        ShowTitle();
        ShowSelection();
        if (!IsReset)
            TellTour().Detach("The intro quest did not hear of the first home");
    }

    protected override void OnDisposed()
    {
        // The callback is copied and both properties are cleared before the call, so nothing that
        // it sets off can reach them through this screen again.
        var destroyed = OnDestroyedCallback;
        (OnHomeSelectedCallback, OnDestroyedCallback) = (null, null);
        destroyed?.Invoke();
        base.OnDisposed();
    }

    /// <summary>Shows the introduction quest's steps about homes, also to a player whom the quest has not led here.</summary>
    private async Task TellTour()
    {
        var lead = await IntroQuest.TryGetQuestAsync(Lifetime, IntroQuestId.intro_quest_2022_myhome_offline);
        var chapter = await IntroQuest.TryGetQuestAsync(Lifetime, IntroQuestId.intro_quest_2022_myhome);
        // The event is raised only if the lead quest could be accepted but is not active, and the
        // chapter can be accepted too. The step for choosing a home is requested in either case.
        if (lead is { CanAcceptIntroQuest: true, IsActive: false } && chapter.CanAcceptIntroQuest)
            FlowEvents.Raise(IntroQuestEventNames.IntroQuestUIEvent, IntroQuestId.intro_quest_2022_myhome_2a_OpenMyHome);
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_myhome_3_ChooseFirstHome);
    }

    private void ShowTitle() => GetComponentById<TextUI>("home-title")?.SetLocalizeKey(IsReset ? RESET_HOME_TITLE_KEY : FIRST_HOME_TITLE_KEY);

    private void Select(int home)
    {
        selectedHome = home;
        ShowSelection();
        IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_myhome_3_ChooseFirstHome).Detach("The intro quest did not hear of the home");
    }

    private void ShowSelection()
    {
        // With home 1 selected the markers become off, on, off. With null, no number is equal and
        // all stay off.
        for (var home = 0; home < Homes; home++)
            GetComponentById($"home-marker-{home}")?.SceneObject.SetActive(home == selectedHome);

        var isForVips = selectedHome is { } chosen && !HomeSelectionController.CanMoveInto(chosen);
        GetComponentById<TextUI>("home-question")?.SetLocalizeKey(isForVips ? "VYX2_MYHOME_UNLOCKED_VIP" : "VYX2_HOME_STYLE_QUESTION");
        GetComponentById("home-confirm-crown")?.SceneObject.SetActive(isForVips);
        confirmButton.SetStyle(Managers.StyleManager.GetStyle(isForVips ? "button_quiet" : "button_yes", confirmButton));
        // A gated home leaves the button enabled though it looks quiet: for home 2 without VIP,
        // the click must still reach the callback, which then reports the unmet condition.
        confirmButton.SetEnabled(selectedHome is not null);
    }
}
