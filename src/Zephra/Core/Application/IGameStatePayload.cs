namespace Zephra.Core;

/// <summary>Marks the types that a <see cref="GameStateEvent"/> can carry as its payload.</summary>
public interface IGameStatePayload;
