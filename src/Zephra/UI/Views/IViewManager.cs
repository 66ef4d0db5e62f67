namespace Zephra.UI;

/// <summary>Opens views and closes them, at the latest when their scene goes.</summary>
/// <remarks>A view that could not be opened is reported to the log and is null for the caller.</remarks>
public interface IViewManager
{
    /// <summary>Whether a view that somebody has asked for has not come yet.</summary>
    bool IsOpening { get; }

    /// <summary>Opens a view that is the root of a template.</summary>
    /// <param name="address">The key of the template; of one with variants, the one for this machine is taken.</param>
    /// <param name="layerName">The layer of the screen on which the view comes to the front.</param>
    /// <param name="token">Ends the load.</param>
    Task<T?> OpenTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Opens a screen that a layout file describes, with a view on it.</summary>
    /// <param name="id">The ui id of the screen.</param>
    /// <param name="layerName">The layer of the screen on which the view comes to the front.</param>
    /// <param name="token">Ends the load.</param>
    Task<T?> OpenLoadableAsync<T>(string id, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenLoadableAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenLoadableAsync<T>(string id, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Takes the open view of that type, wherever it is, and opens one only where there is none.</summary>
    /// <inheritdoc cref="OpenTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenExclusiveTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenExclusiveTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenExclusiveTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Takes the open view of that type, wherever it is, and opens one only where there is none.</summary>
    /// <inheritdoc cref="OpenLoadableAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenExclusiveLoadableAsync<T>(string id, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenExclusiveLoadableAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenExclusiveLoadableAsync<T>(string id, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Opens a view that stays when the scene changes.</summary>
    /// <inheritdoc cref="OpenTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenPersistentTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenPersistentTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenPersistentTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Closes the views of a type and of those derived from it.</summary>
    /// <param name="force">Whether persistent views are closed too.</param>
    void CloseAll<T>(bool force)
        where T : class, IView;

    /// <param name="force">Whether persistent views are closed too.</param>
    void CloseAll(bool force);

    /// <summary>The oldest view of exactly that type, once it has loaded.</summary>
    T? GetExistingViewByType<T>()
        where T : class, IView;
}
