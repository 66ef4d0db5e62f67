/*
 * Reads and writes game data of the installed factory's ItemGameDataType.
 */
namespace Zephra.Shops;

public sealed class ItemAdditionalDataConverter() : GamePartConverter(factory => factory.ItemGameDataType);
