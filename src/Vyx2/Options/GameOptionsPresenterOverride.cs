using Zephra.Options;
using Zephra.UI;
using Zephra.Widgets;

namespace Vyx2.Options;

/// <summary>The menu of settings, in which the game asks what players think of it.</summary>
public sealed class GameOptionsPresenterOverride : GameOptionsPresenter
{
    private const string FeedbackButtonLocale = "VYX2_FEEDBACK_BTN";

    private GameOptionsPresenterOverride()
    {
    }

    public static new GameOptionsPresenter Open() => Open(static () => new GameOptionsPresenterOverride());

    protected override void GameOptionsViewLoaded(UILoadable view)
    {
        base.GameOptionsViewLoaded(view);
        view.GetComponentById<ButtonUI>(GAME_SPECIFIC_BUTTON_ID)?.SetLocalizeKey(FeedbackButtonLocale);
    }
}
