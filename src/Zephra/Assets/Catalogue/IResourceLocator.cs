namespace Zephra.Assets;

/// <summary>Knows where the assets of one origin lie. May be called on any thread.</summary>
internal interface IResourceLocator
{
    /// <summary>A new locator takes the place of an older one with the same id.</summary>
    string LocatorId { get; }

    /// <param name="type">What is wanted; <see cref="object"/> for anything.</param>
    bool Locate(object? key, Type type, out IReadOnlyList<ResourceLocation> locations);
}
