using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Opens screens on the layers of the root canvas, finds them and closes them.</summary>
public sealed class UIManager : IManager, IDisposable
{
    private readonly OpenScreens screens = new();

    /// <summary>What is still loading. Only screens with an id are among the open ones already.</summary>
    private readonly HashSet<UILoadable> coming = [];
    private ScreenLayers? layers;
    private Camera? camera;

    /// <summary>The camera that draws the UI in front of everything else.</summary>
    public Camera Camera => camera.OrNull() ?? (camera = CreateCamera());

    /// <summary>The canvas of all layers; like the container, it is null until the manager is initialised.</summary>
    public Canvas? RootCanvas => layers?.Canvas.OrNull();

    public RootUIContainer? RootContainer => layers?.Container.OrNull();

    public UIConfig UIConfig => GameConfig.Instance?.UIConfig ?? new UIConfig();

    /// <summary>The names of the layers from back to front.</summary>
    public IReadOnlyList<string> LayerNames => UIConfig.LayerNames;

    /// <inheritdoc cref="ScreenLayers.All"/>
    public IReadOnlyList<RectTransform> Layers => layers?.All ?? [];

    public bool IsInputFieldSelected => RootUIContainer.ActiveInputField is not null;

    public void Initialize()
    {
        if (RootCanvas is null)
            layers = new ScreenLayers(Camera, UIConfig);
    }

    /// <summary>Closes all screens and destroys the canvas and the camera.</summary>
    public void Dispose()
    {
        CloseAll(keepPersistent: false);
        RootCanvas?.SceneObject.Destroy();
        camera.OrNull()?.SceneObject.Destroy();
        (layers, camera) = (null, null);
    }

    /// <summary>Opens the screen whose layout the id map lists under an id. If it is open already, a second one opens.</summary>
    /// <param name="id">The UI id.</param>
    /// <param name="layerName">The layer on which the screen opens in front; if empty, the caller has to place the screen.</param>
    /// <param name="dontDestroy">Whether the screen stays open when the scene changes.</param>
    /// <param name="parameters">See <see cref="UILoadable.Parameters"/>.</param>
    /// <param name="showAtStart">Whether the screen is shown once it has loaded; otherwise it is hidden.</param>
    /// <param name="fadeInOnShow">Whether the opening animation is played.</param>
    public UILoadable OpenById(
        string id, string layerName = "", bool dontDestroy = false, Dictionary<string, object?>? parameters = null,
        bool showAtStart = true, bool fadeInOnShow = true) =>
        OpenByIdAndType(id, typeof(UILoadable), layerName, dontDestroy, parameters, showAtStart, fadeInOnShow);

    /// <inheritdoc cref="OpenById"/>
    public UILoadable OpenByIdAndType(
        string id, Type type, string layerName = "", bool dontDestroy = false, Dictionary<string, object?>? parameters = null,
        bool showAtStart = true, bool fadeInOnShow = true) =>
        OpenInner(CreateLoadableWithIds(type, parameters, id, UIResourceIdMap.Get(id)), layerName, dontDestroy, showAtStart, fadeInOnShow);

    /// <inheritdoc cref="OpenById"/>
    public T OpenByResourceId<T>(
        string? id, string? resourceId, string layerName = "", bool dontDestroy = false, Dictionary<string, object?>? parameters = null,
        bool showAtStart = true, bool fadeInOnShow = true)
        where T : UILoadable =>
        (T)OpenInner(CreateLoadableWithIds(typeof(T), parameters, id, resourceId), layerName, dontDestroy, showAtStart, fadeInOnShow);

    /// <summary>Opens a screen in a part of another one. It has its size there from the beginning, even if its layout is in memory and loads at once.</summary>
    public T OpenInside<T>(RectTransform container, string? id, string? resourceId, bool dontDestroy = false)
        where T : UILoadable
    {
        var screen = CreateLoadableWithIds(typeof(T), parameters: null, id, resourceId);
        screen.Transform.SetParent(container, keepWorldPlacement: false);
        return (T)OpenInner(screen, layerName: "", dontDestroy, showAtStart: true, fadeInOnShow: true);
    }

    /// <summary>Opens a screen whose class sets its own layout file, or builds the screen by code.</summary>
    /// <inheritdoc cref="OpenById"/>
    public T Open<T>(
        string layerName = "", bool dontDestroy = false, Dictionary<string, object?>? parameters = null,
        bool showAtStart = true, bool fadeInOnShow = true)
        where T : UILoadable => (T)OpenByType(typeof(T), layerName, dontDestroy, parameters, showAtStart, fadeInOnShow);

    /// <summary>Opens a screen unless one of its class is open or still loading, as after a double click. Returns null then.</summary>
    public T? OpenOnce<T>(string layerName)
        where T : UILoadable => GetFirstInstanceOf<T>() is null ? Open<T>(layerName) : null;

    /// <inheritdoc cref="Open{T}"/>
    public UILoadable OpenByType(
        Type type, string layerName = "", bool dontDestroy = false, Dictionary<string, object?>? parameters = null,
        bool showAtStart = true, bool fadeInOnShow = true) =>
        OpenInner(CreateLoadable(type, parameters), layerName, dontDestroy, showAtStart, fadeInOnShow);

    public UILoadable CreateLoadable(Type type, Dictionary<string, object?>? parameters)
    {
        var screen = (UILoadable)new SceneObject("", rect: true) { Layer = LayerTable.UI }.AddComponent(type);
        screen.Parameters = parameters;
        return screen;
    }

    public UILoadable CreateLoadableWithIds(Type type, Dictionary<string, object?>? parameters, string? id, string? resourceId)
    {
        var screen = CreateLoadable(type, parameters);
        if (!string.IsNullOrWhiteSpace(id))
            screen.Id = id;
        if (!string.IsNullOrWhiteSpace(resourceId))
            screen.ResourceId = resourceId;
        return screen;
    }

    /// <summary>The oldest open screen with an id; null if there is none.</summary>
    public UILoadable? GetFirstInstanceOf(string id)
    {
        var first = screens.Of(id).FirstOrDefault();
        if (first is null)
            Log.Info("Could not get first instance of: " + id);
        return first;
    }

    public T? GetFirstInstanceOf<T>(string id)
        where T : UILoadable => GetFirstInstanceOf(id) as T;

    /// <summary>Finds a screen by its class, even while it is loading.</summary>
    public T? GetFirstInstanceOf<T>()
        where T : UILoadable => screens.All.Union(coming).OfType<T>().FirstOrDefault();

    public bool TryGetAllInstancesOf(string id, out List<UILoadable> loadables)
    {
        loadables = [.. screens.Of(id)];
        return loadables.Count > 0;
    }

    public bool IsInMap(string id) => screens.Of(id).Count > 0;

    public bool Has(UILoadable loadable) => screens.Has(loadable);

    /// <summary>Finds an element of any open screen by its instance id.</summary>
    public UIBase? GetInstance(string instanceId)
    {
        ArgumentException.ThrowIfNullOrEmpty(instanceId);
        return screens.All.Select(screen => Find(screen, instanceId)).FirstOrDefault(element => element is not null);
    }

    public T? GetInstance<T>(string instanceId)
        where T : UIBase => GetInstance(instanceId) as T;

    /// <summary>The frontmost screen, not counting the activity bar.</summary>
    public UILoadable? GetTopmost() => (layers?.Screens ?? [])
        .SelectMany(layer => layer.Children.Reverse())
        .Select(child => child.SceneObject.Get<UILoadable>())
        .FirstOrDefault(screen => screen is not null);

    /// <summary>Finds a layer by its name. An unknown name is reported and returns null.</summary>
    public RectTransform? GetLayer(string name) => layers?.Find(name);

    /// <summary>Finds a layer that ignores the safe area and reaches to the edges of the screen.</summary>
    public RectTransform? GetIgnoreSafeAreaLayer(string name) => layers?.FindEdgeToEdge(name);

    public void Show(string instanceId) => GetInstance(instanceId)?.Show(withTransition: true);

    public void Hide(string instanceId) => GetInstance(instanceId)?.Hide(withTransition: true);

    public void ShowFirstInstanceOf(string id) => GetFirstInstanceOf(id)?.Show(withTransition: true);

    public void HideFirstInstanceOf(string id) => GetFirstInstanceOf(id)?.Hide(withTransition: true);

    /// <param name="ui">The screen.</param>
    /// <param name="layerName">Its new layer.</param>
    /// <param name="indexInLayer">0 is behind all others, <see cref="int.MaxValue"/> in front of them.</param>
    public T MoveToLayer<T>(T ui, string layerName, int indexInLayer)
        where T : UILoadable => Place(ui, GetLayer(layerName), indexInLayer);

    /// <inheritdoc cref="MoveToLayer{T}(T, string, int)"/>
    public T MoveToLayer<T>(T ui, int layerIndex, int indexInLayer)
        where T : UILoadable => Place(ui, layers?.Find(layerIndex), indexInLayer);

    /// <summary>Limits the layers behind the activity bar to the area that the bar leaves free.</summary>
    public void SetViewportOutsideActivityBar(Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax) =>
        layers?.SetViewport(anchorMin, anchorMax, offsetMin, offsetMax);

    public void CloseFirstInstanceOf(string id)
    {
        Log.Info("Close instance of:" + id);
        if (screens.Of(id).FirstOrDefault() is { } first)
            first.Close();
        else
            Report.Error($"Can't close the instance of: {id} it is not open");
    }

    public void CloseAllInstancesOf(string id) => Close(screens.Of(id), keepPersistent: false);

    public void CloseAll(bool keepPersistent) => Close(screens.All, keepPersistent);

    /// <summary>Closes what belongs to the present scene. A screen that is still loading would otherwise open over the next one.</summary>
    public void LeaveScene() => Close(screens.All.Union(coming), keepPersistent: true);

    /// <summary>Closes the screens of exactly this class, not those of derived classes, even while they are loading.</summary>
    public void CloseAll<T>(bool keepPersistent)
        where T : UILoadable => CloseAll(typeof(T), keepPersistent);

    /// <inheritdoc cref="CloseAll{T}"/>
    public void CloseAll(Type type, bool keepPersistent) => Close(screens.All.Union(coming).Where(screen => screen.GetType() == type), keepPersistent);

    public void CloseLayer(string layerName, bool keepPersistent) =>
        Close((GetLayer(layerName)?.Children ?? []).Select(child => child.SceneObject.Get<UILoadable>()).OfType<UILoadable>(), keepPersistent);

    internal void AddToMap(UILoadable screen) => screens.Add(screen);

    internal void RemoveFromMap(UILoadable screen)
    {
        screens.Remove(screen);
        coming.Remove(screen);
    }

    private static void Close(IEnumerable<UILoadable> open, bool keepPersistent)
    {
        foreach (var screen in open.Where(screen => !(keepPersistent && screen.DontDestroy)).ToList())
            screen.Close();
    }

    private static UIBase? Find(UIBase element, string instanceId)
    {
        if (element.InstanceId == instanceId)
            return element;

        foreach (var child in element.Transform.Children)
        {
            if (child.SceneObject.Get<UIBase>() is { } inner && Find(inner, instanceId) is { } found)
                return found;
        }

        return null;
    }

    private static T Place<T>(T ui, RectTransform? layer, int index)
        where T : UILoadable
    {
        if (layer is null)
            return ui;

        ui.Transform.SetParent(layer, keepWorldPlacement: false);
        ui.Transform.SiblingIndex = index;
        return ui;
    }

    private UILoadable OpenInner(UILoadable screen, string layerName, bool dontDestroy, bool showAtStart, bool fadeInOnShow)
    {
        screen.SetOptions(dontDestroy);
        if (layerName.Length > 0)
            MoveToLayer(screen, layerName, int.MaxValue);
        coming.Add(screen);
        screen.Load();
        screen.Loaded += _ =>
        {
            coming.Remove(screen);
            if (showAtStart)
                screen.Show(fadeInOnShow);
            else
                screen.Hide(withTransition: false);
        };
        return screen;
    }

    private Camera CreateCamera()
    {
        var made = SceneObjectCreator.CreateCamera(
            "UICamera", orthographic: true, Constants.UICameraCullingMask, Constants.DefaultCameraPosition, UIConfig.CameraDepth, tag: SceneObjectCreator.UICameraTag);
        App.Scenes.Keep(made.SceneObject);
        return made;
    }
}
