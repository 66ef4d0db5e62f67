using Vyx2.Core;

namespace Vyx2.MiniGames;

/// <summary>The moment between the waiting and the first round.</summary>
public sealed class StateGameStart : StateBase;
