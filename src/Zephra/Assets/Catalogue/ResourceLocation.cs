namespace Zephra.Assets;

/// <summary>Says where something lies that can be loaded, and who loads it.</summary>
/// <param name="internalId">What the provider finds it by.</param>
/// <param name="primaryKey">The name that people know it by.</param>
/// <param name="dependencies">What has to be loaded first.</param>
internal abstract class ResourceLocation(
    string internalId, string primaryKey, Type resourceType, IResourceProvider provider, params ResourceLocation[] dependencies)
{
    public string InternalId => internalId;

    public string PrimaryKey => primaryKey;

    public Type ResourceType => resourceType;

    public IResourceProvider Provider => provider;

    public IReadOnlyList<ResourceLocation> Dependencies => dependencies;

    /// <summary>Equal where the same resource would be loaded in the same way, which then happens only once.</summary>
    public string Identity { get; } = string.Join('\n',
        [provider.GetType().Name, resourceType.FullName!, internalId, .. dependencies.Select(dependency => dependency.Identity)]);

    public override string ToString() => $"[{GetType().Name}]: {internalId}";
}
