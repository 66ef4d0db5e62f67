/*
 * Reads and writes game data of the installed factory's InventoryGameDataType.
 */
namespace Zephra.Shops;

public sealed class InventoryGameDataConverter() : GamePartConverter(factory => factory.InventoryGameDataType);
