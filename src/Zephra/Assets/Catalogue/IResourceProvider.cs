namespace Zephra.Assets;

/// <summary>Loads resources of one kind. All calls come on the main thread.</summary>
internal interface IResourceProvider
{
    Task<object> Provide(SharedLoad load);

    /// <summary>Frees a resource that nobody uses any more.</summary>
    void Release(object asset);
}
