namespace Zephra.Assets;

/// <summary>Refers to the layout of a screen.</summary>
public sealed record AssetReferenceLoadable(string Guid, string? SubObjectName = null) : AssetReference(Guid, SubObjectName);
