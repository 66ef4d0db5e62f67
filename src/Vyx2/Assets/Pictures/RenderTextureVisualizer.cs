using Engine.Drawing;
using Zephra.Assets;

namespace Vyx2.Assets;

/// <summary>Shows one object through a camera of its own, whose picture screens can use.</summary>
public class RenderTextureVisualizer : Component
{
    private IAssetLoader<SceneObject>? loader;
    private string? currentAssetKey;
    private string? currentAssetExtension;
    private TaskCompletionSource? loading;
    private RenderTexture? newTexture;
    private SceneObject? loadedContent;

    public Camera? RenderCamera { get; set; }

    /// <summary>The parent of what is shown; its layer is the one that the camera sees.</summary>
    public SceneObject? Root { get; set; }

    /// <summary>Whether each copy of the template draws into a texture of its own.</summary>
    public bool CreateNewRenderTexture { get; set; }

    /// <summary>The side of a square texture of its own, for a camera that has none.</summary>
    public int TextureSize { get; set; }

    /// <summary>Ends when the object shows, when it could not be loaded, or when another one takes its place.</summary>
    public Task LoadAsset(string assetKey) => Load(assetKey, null, () => Managers.AssetManager.LoadAssetAsync<SceneObject>(assetKey));

    /// <inheritdoc cref="LoadAsset"/>
    public Task LoadBlindAsset(string assetKey, string extension) =>
        Load(assetKey, extension, () => Managers.AssetManager.LoadAssetBlind<SceneObject>(assetKey, extension));

    public void SetContent(SceneObject content) => VisualizeContent(content);

    public void Unload()
    {
        Forget();
        Root.OrNull()?.Transform.DestroyChildren();
    }

    public void SetCameraSize(float size) => RenderCamera!.OrthographicSize = size;

    /// <summary>Lets another camera draw the picture from now on.</summary>
    public void ReplaceCamera(Camera newCamera)
    {
        var oldCamera = RenderCamera!;
        (newCamera.Target, newCamera.Mask) = (oldCamera.Target, oldCamera.Mask);

        // The camera of what was shown before has gone with it.
        if (oldCamera.IsAlive())
            (oldCamera.Target, oldCamera.Enabled) = (null, false);
        RenderCamera = newCamera;
        newCamera.Enabled = true;
        newCamera.SceneObject.SetActive(true);
    }

    public RenderTexture? GetRenderTexture() => RenderCamera!.Target;

    public Transform GetRootTransform() => Root!.Transform;

    public SceneObject? GetLoadedContent() => loadedContent.OrNull();

    protected override void OnCreated()
    {
        RenderCamera ??= this.Get<Camera>();
        if (CreateNewRenderTexture && RenderCamera?.Target is { } shared)
            RenderCamera.Target = newTexture = new RenderTexture(shared.Width, shared.Height);
        else if (TextureSize > 0)
            RenderCamera!.Target = newTexture = new RenderTexture(TextureSize, TextureSize);
    }

    protected override void OnRemoved()
    {
        Unload();
        newTexture?.Destroy();
    }

    private Task Load(string key, string? extension, Func<IAssetLoader<SceneObject>> start)
    {
        if (key == currentAssetKey && extension == currentAssetExtension)
            return loading?.Task ?? Task.CompletedTask;

        Forget();
        (currentAssetKey, currentAssetExtension) = (key, extension);
        var ending = loading = new TaskCompletionSource();
        loader = start();
        loader.Completed += loaded => Show(loaded, ending);
        return ending.Task;
    }

    private void Show(IAssetLoader<SceneObject> loaded, TaskCompletionSource ending)
    {
        if (loading != ending)
            return;

        loading = null;
        if (loaded is { Status: AssetLoaderStatus.Succeeded, Result: { } template })
        {
            VisualizeContent(template.Instantiate());
        }
        else
        {
            Report.Error("[RenderTextureVisualizer] Failed to load texture: " + loaded.Key);
            Forget();
        }

        ending.SetResult();
    }

    /// <summary>Lets the next call load, whatever it asks for. What shows stays.</summary>
    private void Forget()
    {
        var (ending, old) = (loading, loader);
        loading = null;
        loader = null;
        currentAssetKey = null;
        currentAssetExtension = null;
        old?.Dispose();
        ending?.SetResult();
    }

    private void VisualizeContent(SceneObject content)
    {
        var root = Root!;
        root.Transform.DestroyChildren();
        content.Transform.SetParent(root.Transform, keepWorldPlacement: false);
        content.SetLayer(root.Layer, includeChildren: true);
        loadedContent = content;
    }
}
