namespace Vyx2.Creations;

/// <summary>What the player has chosen for a role.</summary>
public sealed record RoleChangeEventData(Color RoleColor, int ActorElementId, string ActorName);
