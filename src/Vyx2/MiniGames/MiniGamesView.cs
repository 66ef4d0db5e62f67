using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Lets the player choose a mini-game.</summary>
public sealed class MiniGamesView : View;
