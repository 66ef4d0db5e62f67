namespace Vyx2.Creations;

/// <summary>The name and colour that the player has chosen for a role.</summary>
public sealed record RoleChangeEventData(Color RoleColor, int ActorElementId, string ActorName);
