/*
 * Splits browsing time by category: the usage of the category being left ends before that of the
 * new one starts. The introduction quest and the flow event react only to the studio, while usage
 * is measured for other browser types too.
 */
using Vyx2.Analytics;
using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Measures how long players look at each kind of creation, and advances the introduction quest's steps about the studio.</summary>
public sealed class UgcBrowserCategoryChangeEventHandler : IEventHandler<BrowserCategoryChangeEvent>
{
    public void Execute(BrowserCategoryChangeEvent e)
    {
        var isStudio = e.BrowserType == nameof(QuillfenFeatureName.studio);
        if (e.PreviousCategory.Length > 0)
        {
            QuillfenFeatureUsageHandler.FeatureUsageFinished(e.BrowserType);
            if (isStudio)
                IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_create_20_CloseStudio).Detach("A step of the quest for new players was not completed");
        }

        // With no new category there is nothing to start. Opening on "A" only starts a usage,
        // going from "A" to "B" ends one and starts another, and leaving "B" for "" only ends one.
        if (e.CurrentCategory.Length == 0)
            return;

        QuillfenFeatureUsageHandler.FeatureUsageStarted(e.BrowserType, e.CurrentCategory, "browse", QuillfenFeatureUsageHandler.FullscreenTypeString, willChangeScene: true);
        if (!isStudio)
            return;

        FlowEvents.Raise(VYXEvents.UGCBrowserLoaded);
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_create_2_MakeAMovie);
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_create_20_CloseStudio);
    }
}
