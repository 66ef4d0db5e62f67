using Vyx2.Core;

namespace Vyx2.MiniGames;

/// <summary>The short state between waiting for players and the first round.</summary>
public sealed class StateGameStart : StateBase;
