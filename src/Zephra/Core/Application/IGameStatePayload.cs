namespace Zephra.Core;

/// <summary>Marks what a <see cref="GameStateEvent"/> can carry.</summary>
public interface IGameStatePayload;
