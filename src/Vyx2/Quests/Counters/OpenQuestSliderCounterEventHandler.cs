/*
 * Opens the quest counter card on the Back layer when the event arrives, then gives the view a
 * view model filled with the event's quest id, picture and text key.
 */
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Quests;

public sealed class OpenQuestSliderCounterEventHandler(IViewManager viewManager) : IEventHandler<OpenQuestSliderCounterEvent>
{
    private const string SLIDER_TEMPLATE = "quest_slider_counter_prefab";

    public void Execute(OpenQuestSliderCounterEvent e)
    {
        // Not shown in homes, where other buttons are in that place.
        if (DataModels.Get<SceneData>().LastViewer is not MyHomeViewer)
            Open(e).Detach("The counter of a quest did not open");
    }

    private async Task Open(OpenQuestSliderCounterEvent e)
    {
        var view = await viewManager.OpenExclusiveTemplateAsync<QuestSliderCounterView>(SLIDER_TEMPLATE, nameof(UIConfig.FixedLayers.Back), CancellationToken.None);
        // If no view comes back, the right side is not evaluated, so no view model is created.
        view?.ViewModel = ViewModelFactory.Create<QuestSliderCounterViewModel>().WithContext(e.QuestId, e.IconPath, e.TextKey);
    }
}
