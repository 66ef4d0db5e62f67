/*
 * Forwards the progress of a game event to the splash screen's percentage.
 */
using Zephra.UI;

namespace Vyx2.Account;

public sealed class GameProgressEventHandlerOverride : GameProgressEventHandler
{
    public override void Execute(GameProgressEvent e) => SplashScreenController.Instance.SetPercentage(e.Progress);
}
