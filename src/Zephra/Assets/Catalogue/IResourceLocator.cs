namespace Zephra.Assets;

/// <summary>Knows where the assets of one origin lie. May be called on any thread.</summary>
internal interface IResourceLocator
{
    /// <summary>Identifies the locator. A new one replaces an older one with the same id.</summary>
    string LocatorId { get; }

    /// <param name="type">The wanted type; <see cref="object"/> for any.</param>
    bool Locate(object? key, Type type, out IReadOnlyList<ResourceLocation> locations);
}
