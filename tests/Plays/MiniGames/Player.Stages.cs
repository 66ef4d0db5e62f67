using System.Runtime.CompilerServices;
using Engine;
using Vyx2.MiniGames;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Something breaks his line while he plays, and he takes his place again, on a stage that has loaded anew.</summary>
    public Player FindsHisPlaceAfter(Action mishap)
    {
        var former = Ask(Stage);
        mishap();
        return Finds(() => Stage() is var stage && stage != former && stage != 0, "the way back to his place in the game");
    }

    private static int Stage() => RuntimeHelpers.GetHashCode(App.Scenes.Find<MiniGameController>());
}
