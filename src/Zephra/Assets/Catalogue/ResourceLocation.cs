namespace Zephra.Assets;

/// <summary>Says where a resource lies and which provider loads it.</summary>
/// <param name="internalId">Identifies the resource for the provider, such as a file name or an address.</param>
/// <param name="primaryKey">The readable name of the resource.</param>
/// <param name="dependencies">The resources that have to be loaded first.</param>
internal abstract class ResourceLocation(
    string internalId, string primaryKey, Type resourceType, IResourceProvider provider, params ResourceLocation[] dependencies)
{
    public string InternalId => internalId;

    public string PrimaryKey => primaryKey;

    public Type ResourceType => resourceType;

    public IResourceProvider Provider => provider;

    public IReadOnlyList<ResourceLocation> Dependencies => dependencies;

    /// <summary>Equal for two locations that load the same resource in the same way. The resource is then loaded only once.</summary>
    public string Identity { get; } = string.Join('\n',
        [provider.GetType().Name, resourceType.FullName!, internalId, .. dependencies.Select(dependency => dependency.Identity)]);

    public override string ToString() => $"[{GetType().Name}]: {internalId}";
}
