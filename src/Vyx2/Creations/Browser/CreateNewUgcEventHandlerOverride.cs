/*
 * Handles a request for a new creation by checking the level gate of its kind, then creating it
 * and closing the views it was requested from. Execute does not wait: Begin runs detached, and its
 * later steps are reached only if CreateNew succeeds. A look also brings up a hint, and a movie
 * updates the introduction quest.
 */
using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Hud;
using Vyx2.Quests;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Opens the editor for the kind of creation that the player was looking at in the browser.</summary>
public sealed class CreateNewUgcEventHandlerOverride(IViewManager viewManager, ILevelGatingController levelGating) : IEventHandler<CreateNewUgcEvent>
{
    public void Execute(CreateNewUgcEvent e)
    {
        var gate = CreationKinds.GateOf(e.SelectedCategory);
        if (!levelGating.ConditionsMet(gate))
        {
            levelGating.NotifyConditionsNotMet(gate);
            return;
        }

        Begin(e.SelectedCategory).Detach("A creation could not be begun");
    }

    private async Task Begin(string kind)
    {
        await UGCManager.Instance.CreateNew(kind);
        if (kind == UGCTypeStrings.Looks)
            Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData { Locale = "VYX2_LOOK_HOW", HostImage = "host_face", TimeToExist = 4f });
        // Closed only after CreateNew, so that the browser stays open if that fails.
        viewManager.CloseAll<UgcBrowserView>(force: false);
        FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.Competitions);
        QuillfenEntityActionHandler.CreateEvent(kind, "create", null, null, "open", null);
        if (kind == UGCTypeStrings.Movies)
            TellTour();
    }

    /// <summary>Completes the introduction quest's step of beginning a movie, and resets those that an unsaved movie may have completed.</summary>
    private static void TellTour()
    {
        // The later steps are taken back before step 2 is completed, so that none of them still
        // counts from an earlier movie. Both happen after the movie was created.
        IntroQuest.Undo(
            IntroQuestId.intro_quest_2022_create_3_ClickActor, IntroQuestId.intro_quest_2022_create_4_SelectAnimationButton, IntroQuestId.intro_quest_2022_create_5_AnimationShopContainer,
            IntroQuestId.intro_quest_2022_create_17_PlayButton, IntroQuestId.intro_quest_2022_create_18_SaveMovieButton);
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_create_2_MakeAMovie).Detach("The intro quest did not hear of the studio");
    }
}
