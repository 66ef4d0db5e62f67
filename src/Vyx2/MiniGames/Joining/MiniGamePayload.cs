using Vyx2.Core;

namespace Vyx2.MiniGames;

/// <summary>Goes with a request for the mini-games that wants one of them rather than the menu.</summary>
public sealed class MiniGamePayload(MiniGameType game) : FeaturePayloadBase
{
    public MiniGameType Game { get; } = game;
}
