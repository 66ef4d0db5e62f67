using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>The root canvas and its layers from back to front. The UI camera draws them all.</summary>
internal sealed class ScreenLayers
{
    private const int OrdersPerLayer = 10;

    private readonly List<string> names;
    private readonly List<RectTransform> layers = [];
    private readonly Dictionary<string, RectTransform> edgeToEdge = [];

    public ScreenLayers(Camera camera, UIConfig config)
    {
        names = config.LayerNames;
        Canvas = SceneObjectCreator.CreateCanvas();
        Canvas.Name = "RootCanvas";
        Canvas.LeastLongSide = config.LeastLongSide;
        Canvas.Camera = camera;
        App.Scenes.Keep(Canvas.SceneObject);

        // These two ignore the safe area: one lies behind all other layers, one just below the activity bar.
        var edges = Add("IgnoreSafeArea - Root", Canvas.Transform);
        edgeToEdge[UIConfig.IgnoreSafeAreaLayers.BehindBack] = AddLayer(UIConfig.IgnoreSafeAreaLayers.BehindBack, edges, -OrdersPerLayer);
        edgeToEdge[UIConfig.IgnoreSafeAreaLayers.Back] = AddLayer(UIConfig.IgnoreSafeAreaLayers.Back, edges, OrdersPerLayer - 1);

        Container = Add("RootContainer", Canvas.Transform).SceneObject.AddComponent<RootUIContainer>();
        for (var i = 0; i < names.Count; i++)
        {
            var layer = AddLayer(names[i], Container.Transform, i * OrdersPerLayer);
            layers.Add(i < BarIndex ? Add(names[i] + " - Viewport", layer) : layer);
        }
    }

    public Canvas Canvas { get; }

    public RootUIContainer Container { get; }

    /// <summary>The layers on which screens open. The layer behind all of them is left out, as it belongs to the game world.</summary>
    public IReadOnlyList<RectTransform> All => field ??= [.. layers, edgeToEdge[UIConfig.IgnoreSafeAreaLayers.Back]];

    private int BarIndex => names.IndexOf(nameof(UIConfig.FixedLayers.ActivityBar));

    /// <summary>The layers from front to back, without the activity bar.</summary>
    public IEnumerable<RectTransform> Screens => layers.Where((_, index) => index != BarIndex).Reverse();

    public RectTransform? Find(int index) => layers.ElementAtOrDefault(index) ?? Unknown(index.ToString());

    /// <summary>Finds a layer by its name, including those that ignore the safe area.</summary>
    public RectTransform? Find(string name) =>
        layers.ElementAtOrDefault(names.IndexOf(name)) ?? edgeToEdge.GetValueOrDefault(name) ?? Unknown(name);

    public RectTransform? FindEdgeToEdge(string name) => edgeToEdge.GetValueOrDefault(name) ?? Unknown(name);

    /// <summary>Limits the layers behind the activity bar to the area that the bar leaves free.</summary>
    public void SetViewport(Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax)
    {
        for (var i = 0; i < BarIndex; i++)
        {
            (layers[i].AnchorMin, layers[i].AnchorMax) = (anchorMin, anchorMax);
            (layers[i].OffsetMin, layers[i].OffsetMax) = (offsetMin, offsetMax);
        }
    }

    private static RectTransform? Unknown(string name)
    {
        Report.Error($"There is no UI layer {name}.");
        return null;
    }

    private static RectTransform AddLayer(string name, Transform parent, int order)
    {
        var rect = Add("Layer - " + name, parent);
        var canvas = rect.SceneObject.AddComponent<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingOrder = order;
        return rect;
    }

    private static RectTransform Add(string name, Transform parent)
    {
        var rect = (RectTransform)new SceneObject(name, parent, rect: true).Transform;
        rect.FitToParent();
        return rect;
    }
}
