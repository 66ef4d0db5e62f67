namespace Zephra.UI;

/// <summary>Opens and closes views. Views that are not persistent close at the latest when their scene is left.</summary>
/// <remarks>If a view cannot be opened, the failure is logged and the caller gets null.</remarks>
public interface IViewManager
{
    /// <summary>Whether a requested view is still loading.</summary>
    bool IsOpening { get; }

    /// <summary>Opens a view that is the root of a template.</summary>
    /// <param name="address">The key of the template. If it has a variant for this kind of device, that is used.</param>
    /// <param name="layerName">The UI layer on which the view opens in front.</param>
    /// <param name="token">Cancels the loading.</param>
    Task<T?> OpenTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Opens the screen of a layout file and adds a view to it.</summary>
    /// <param name="id">The UI id of the screen.</param>
    /// <param name="layerName">The UI layer on which the view opens in front.</param>
    /// <param name="token">Cancels the loading.</param>
    Task<T?> OpenLoadableAsync<T>(string id, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenLoadableAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenLoadableAsync<T>(string id, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Returns the open view of that type, wherever it is, or opens one if there is none.</summary>
    /// <inheritdoc cref="OpenTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenExclusiveTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenExclusiveTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenExclusiveTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Returns the open view of that type, wherever it is, or opens one if there is none.</summary>
    /// <inheritdoc cref="OpenLoadableAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenExclusiveLoadableAsync<T>(string id, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenExclusiveLoadableAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenExclusiveLoadableAsync<T>(string id, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Opens a view that stays open when the scene changes.</summary>
    /// <inheritdoc cref="OpenTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenPersistentTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView;

    /// <inheritdoc cref="OpenPersistentTemplateAsync{T}(string, string, CancellationToken)"/>
    Task<T?> OpenPersistentTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView;

    /// <summary>Closes the views of a type and of types derived from it.</summary>
    /// <param name="force">Whether persistent views are closed too.</param>
    void CloseAll<T>(bool force)
        where T : class, IView;

    /// <param name="force">Whether persistent views are closed too.</param>
    void CloseAll(bool force);

    /// <summary>The oldest view of exactly that type; null if there is none or it is still loading.</summary>
    T? GetExistingViewByType<T>()
        where T : class, IView;
}
