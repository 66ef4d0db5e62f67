using Vyx2.Core;

namespace Vyx2.MiniGames;

/// <summary>Added to a request for the mini-games to start one of them directly. Without it the menu opens.</summary>
public sealed class MiniGamePayload(MiniGameType game) : FeaturePayloadBase
{
    public MiniGameType Game { get; } = game;
}
