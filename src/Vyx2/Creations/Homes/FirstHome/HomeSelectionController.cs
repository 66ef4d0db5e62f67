using Vyx2.Hud;
using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <summary>Lets the player choose a style for his home.</summary>
public sealed class HomeSelectionController
{
    public const int HOME_ID_WITH_VIP_GATING = 2;

    private const int None = -1;

    private static readonly StaticState<HomeSelectionController?> Instance = new(() => null);

    private bool isReset;
    private int selectedId = None;

    private static IVIPGatingController Gates => ServiceLocator.GetInstance<IVIPGatingController>();

    /// <summary>Asks for the style of the first home; returns -1 if the player cancels. The screen stays open until the scene changes.</summary>
    public static Task<int> PromptForTemplate(CancellationToken token) =>
        (Instance.Value = new HomeSelectionController()).Display(token, isReset: false, closeOnSelection: false);

    /// <summary>Whether the player may choose the style with this room. He can still live in one that he chose as a VIP.</summary>
    public static bool CanMoveInto(string? template) => CanMoveInto(Array.IndexOf(ConfigProvider.Instance.MyHomeConfig.MyHomeTemplates, template));

    /// <summary>Asks for a style; returns -1 if the player cancels, or if he is being asked already, as after a double click.</summary>
    public async Task<int> Display(CancellationToken token, bool isReset, bool closeOnSelection)
    {
        if (Managers.UIManager.GetFirstInstanceOf<FirstHomeSelectorUI>() is not null)
            return None;

        this.isReset = isReset;
        var closed = false;
        var ui = Managers.UIManager.Open<FirstHomeSelectorUI>(nameof(UIConfig.FixedLayers.Back));
        ui.IsReset = isReset;
        ui.OnHomeSelectedCallback = OnHomeButtonClicked;
        ui.OnDestroyedCallback = Dispose;
        ui.Closed += _ => closed = true;
        await App.Loop.Until(() => selectedId != None || closed || !ui.IsAlive() || ui.IsFailed(), token);
        if (closeOnSelection)
            ui.OrNull()?.Close();
        return selectedId;
    }

    public void OnHomeButtonClicked(int id)
    {
        if (CanMoveInto(id))
            FirstHomeSelected(id);
        else
            Gates.NotifyConditionsNotMet(VIPGatingEventType.BECOME_VIP_TO_UNLOCK_VIP_HOME);
    }

    public void FirstHomeSelected(int id)
    {
        selectedId = id;
        if (isReset)
            return;

        FirstHomeUnlockedNotificationController.Instance.ShowNotifications(false);
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_myhome_4_FirstHomeSelected).Detach("The intro quest did not hear of the home");
    }

    public static void Dispose() => Instance.Value = null;

    internal static bool CanMoveInto(int id) => id != HOME_ID_WITH_VIP_GATING || Gates.ConditionsMet(VIPGatingEventType.BECOME_VIP_TO_UNLOCK_VIP_HOME);
}
