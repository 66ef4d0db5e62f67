/*
 * Reads and writes tag data of the installed factory's TagMetaDataType.
 */
namespace Zephra.Shops;

public sealed class TagMetaDataConverter() : GamePartConverter(factory => factory.TagMetaDataType);
