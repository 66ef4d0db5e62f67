/*
 * Shows the daily goals only when two independent steps are done: the layout has loaded and
 * FillList has added the list's item. FillList fetches the progress and adds one
 * DailyQuestRenderer, which draws all goals. ShowWhenReady hides the loaded popup and waits for
 * isListReady, so either step may finish first.
 */
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The popup with the player's daily goals and their rewards.</summary>
public sealed class DailyQuestsPopup : UILoadable
{
    private const string CloseButton = "0c7713ff-6311-4001-80d6-cd102f255f52";

    private const string NewDays = "goals-new-days";

    private bool isListReady;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "daily_goals_popup_2";
        RegisterDependency<TextAsset>("daily_tasks", checkForPatches: true);
        Loaded += ShowWhenReady;
        Failed += CloseAfterFailure;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ButtonUI>(CloseButton)?.Clicked += Close;
        GetComponentById<TextUI>(NewDays)?.SetText(DateFormat.WhenDaysBegin());
        FillList().Detach("The goals of the day could not be listed");
    }

    private async Task FillList()
    {
        await QuestsDatabase.GetOnlineQuestProgress(Lifetime);
        // Without current data the popup closes before the list is filled. isListReady then stays
        // false, and the wait in ShowWhenReady can end only through Lifetime.
        if (!QuestsDatabase.IsUpToDate)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
            Close();
            return;
        }

        var list = this.GetInChildren<ItemListUI>()!;
        list.SetItemRendererType(typeof(DailyQuestRenderer));
        // The model carries no data; it merely makes the list create one renderer.
        await list.GetItemList()!.AddItemModel(new object());
        isListReady = true;
    }

    private void ShowWhenReady(UILoadable popup)
    {
        Hide(withTransition: true);
        // Calls the local function below, which in turn needs "this." to reach the popup's own
        // Show.
        Show().Detach("The goals of the day stay hidden");

        async Task Show()
        {
            await App.Loop.Until(() => isListReady, Lifetime);
            this.Show(withTransition: true);
        }
    }

    private void CloseAfterFailure(UILoadable popup)
    {
        Report.Error("The daily quests could not be shown");
        Close();
    }
}
