/*
 * Gives references to animator controllers a type of their own.
 */
namespace Zephra.Assets;

public sealed record AssetReferenceAnimatorController(string Guid, string? SubObjectName = null) : AssetReference(Guid, SubObjectName);
