namespace Zephra.Views;

/// <summary>Opens views and closes them, at the latest when their scene goes.</summary>
/// <remarks>A view that could not be opened is reported to the log and is null for the caller.</remarks>
public interface IViewManager
{
    /// <summary>Opens a view that is the root of a template.</summary>
    /// <param name="address">The key of the template; of one with variants, the one for this machine is taken.</param>
    /// <param name="layerName">The layer of the screen on which the view comes to the front.</param>
    /// <param name="token">Ends the load.</param>
    Task<T?> OpenTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Opens a view that stays when the scene changes.</summary>
    /// <inheritdoc cref="OpenTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenPersistentTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenPersistentTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenPersistentTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <param name="force">Whether persistent views are closed too.</param>
    void CloseAll(bool force);
}
