using LocalBackend.Shops;

namespace LocalBackend.Rooms;

/// <summary>A carried thing is being used: eaten, drunk or played with.</summary>
internal sealed record CarriableEffect(InventoryEntry Thing, DateTimeOffset End);
