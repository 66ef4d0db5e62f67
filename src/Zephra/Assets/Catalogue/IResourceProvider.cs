namespace Zephra.Assets;

/// <summary>Loads what its locations name. All calls come on the main thread.</summary>
internal interface IResourceProvider
{
    Task<object> Provide(SharedLoad load);

    /// <summary>Takes the result back when nobody uses it any more.</summary>
    void Release(object asset);
}
