/*
 * Names a picture by Guid and optional sub-object; as a record it compares by value.
 */
namespace Zephra.Assets;

public sealed record SpriteReference(string Guid, string? SubObjectName = null) : AssetReference(Guid, SubObjectName);
