/*
 * Decides by the state of one quest what happens when a prop asks for the map: an error report, a
 * line from the host, or the map itself with a new view model.
 */
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Opens the season's map of islands. If the player has not started the journey yet, the host tells him where it begins.</summary>
public sealed class OpenStarGulfViewHandler(IViewManager viewManager) : IEventHandler<OpenStarGulfViewEvent>
{
    private const string JourneyQuestId = "2024_summer_02";

    /// <summary>
    /// Nobody awaits the task, so Open catches every exception itself and reports it.
    /// </summary>
    public void Execute(OpenStarGulfViewEvent e) => _ = Open();

    private async Task Open()
    {
        try
        {
            switch (await QuestManager.TryGetQuest(JourneyQuestId))
            {
                case null:
                    Report.Error("Quest not found when trying to open Gulf map");
                    break;
                // The order of the cases matters. A journey that has not been started gets this
                // line even when no season is running, and the check for a season below is reached
                // only by quests that are active or completed.
                case { IsActive: false, Completed: false }:
                    Say("VYX2_SUMMER2024_BOAT");
                    break;
                case not null when RunningSeason.Name.Length == 0:
                    Say("VYX2_NO_ISLANDS");
                    break;
                default:
                    var model = ViewModelFactory.Create<TheStarGulfViewModel>();
                    var view = await viewManager.OpenTemplateAsync<TheStarGulfView>(RunningSeason.KeyOf("map"), nameof(UIConfig.FixedLayers.Back), CancellationToken.None);
                    // If no view comes back, the model is simply not used.
                    view?.ViewModel = model;
                    break;
            }
        }
        catch (Exception e)
        {
            Report.Exception(e);
        }
    }

    private static void Say(string words) =>
        Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData { Locale = words, HostImage = "summer_2024_host_rado_crop", TimeToExist = 5f });
}
