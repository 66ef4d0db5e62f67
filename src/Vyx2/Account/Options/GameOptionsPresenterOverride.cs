using Vyx2.Quests;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>The settings menu. Its button for game-specific options opens the feedback form.</summary>
public sealed class GameOptionsPresenterOverride : GameOptionsPresenter
{
    private const string FeedbackButtonLocale = "VYX2_FEEDBACK_BTN";
    private const string SomebodyElse = "game-options-somebody-else";

    private GameOptionsPresenterOverride()
    {
    }

    public static new GameOptionsPresenter Open() => Open(static () => new GameOptionsPresenterOverride());

    protected override void GameOptionsViewLoaded(UILoadable view)
    {
        base.GameOptionsViewLoaded(view);
        view.GetComponentById<ButtonUI>(GAME_SPECIFIC_BUTTON_ID)?.SetLocalizeKey(FeedbackButtonLocale);

        // Logging out would end a guest's avatar, so he has another way to let somebody else play.
        view.Part<ButtonUI>(SomebodyElse).Visible = Current.Profile?.IsGuest() == true;
        Leave(view, SomebodyElse, static () => new VYX2UserEvent(VYX2UserEventType.LET_SOMEBODY_ELSE_PLAY));
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_explore_6a_Reporting_Config).Detach("The tour did not hear of the settings");
    }
}
