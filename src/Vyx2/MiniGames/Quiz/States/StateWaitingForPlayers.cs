using Vyx2.Core;

namespace Vyx2.MiniGames;

/// <summary>The state in which the player waits, because the game has not begun or he cannot take part yet.</summary>
public sealed class StateWaitingForPlayers : StateBase
{
    private readonly InfoPopupUI infoPopupUI;

    public StateWaitingForPlayers(InfoPopupUI infoPopupUI, string headline)
    {
        this.infoPopupUI = infoPopupUI;
        SetHeadLine(headline);
    }

    public void SetHeadLine(string key) => infoPopupUI.OrNull()?.Headline?.SetLocalizeKey(key);

    public override void OnTransitionIn()
    {
        infoPopupUI.OrNull()?.Show(withTransition: true);
        base.OnTransitionIn();
    }

    public override void OnTransitionOut()
    {
        infoPopupUI.OrNull()?.Hide(withTransition: true);
        base.OnTransitionOut();
    }
}
