using LocalBackend.Shops;

namespace LocalBackend.Rooms;

/// <summary>The use of a carried thing, such as eating, drinking or playing. It ends after a while.</summary>
internal sealed record CarriableEffect(InventoryEntry Thing, DateTimeOffset End);
