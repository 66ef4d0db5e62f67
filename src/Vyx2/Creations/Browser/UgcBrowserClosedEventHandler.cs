/*
 * Ends the measured use of the studio, tries to complete the quest step for closing it, and
 * uncovers the room again if the player is in one.
 */
using Vyx2.Analytics;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Creations;

namespace Vyx2.Creations;

public sealed class UgcBrowserClosedEventHandler : IEventHandler<UgcBrowserClosedEvent>
{
    public void Execute(UgcBrowserClosedEvent e)
    {
        QuillfenFeatureUsageHandler.FeatureUsageFinished(nameof(QuillfenFeatureName.studio));
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_create_20_CloseStudio).Detach("A step of the quest for new players was not completed");
        DataModels.Get<SceneData>().Room?.OverlayController.RemoveFeature();
    }
}
