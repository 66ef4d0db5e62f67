using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.UI;

/// <summary>Helpers to place screens and their parts, and to close them.</summary>
public static class UIUtility
{
    private const string BackLayer = nameof(UIConfig.FixedLayers.Back);

    /// <summary>Makes the target a child of the placeholder. Its position relative to its parent stays the same.</summary>
    public static void AddInPlaceholder(RectTransform target, RectTransform placeholder) =>
        target.SetParent(placeholder, keepWorldPlacement: false);

    /// <summary>Places the target over the placeholder, with the same position, size and parent, and just before it in the parent's order.</summary>
    public static void AddAtPlaceholder(RectTransform target, RectTransform placeholder)
    {
        target.SetParent(placeholder.Parent);
        target.LocalScale = placeholder.LocalScale;
        DuplicateAnchorData(target, placeholder);
        target.SiblingIndex = placeholder.SiblingIndex;
    }

    public static void ReplacePlaceholder(RectTransform target, RectTransform placeholder)
    {
        AddAtPlaceholder(target, placeholder);
        placeholder.SceneObject.Destroy();
    }

    /// <summary>Replaces the placeholder by a screen once that has loaded. If the placeholder no longer exists, the screen is destroyed.</summary>
    public static void ReplacePlaceholder(UILoadable target, RectTransform placeholder) =>
        _ = new PlaceholderReplacementHelper(target, placeholder, ReplacePlaceholder);

    /// <summary>Places a screen over the placeholder as soon as it has loaded, and scales it evenly to the placeholder's width.</summary>
    public static void AddAtPlaceholderAndScaleUniformlyToFitHorizontally(UILoadable target, RectTransform placeholder) =>
        _ = new PlaceholderReplacementHelper(target, placeholder, FitToWidth);

    public static void DuplicateAnchorData(RectTransform target, RectTransform placeholder)
    {
        target.AnchorMin = placeholder.AnchorMin;
        target.AnchorMax = placeholder.AnchorMax;
        target.AnchoredPosition = placeholder.AnchoredPosition;
        target.SizeDelta = placeholder.SizeDelta;
        target.Pivot = placeholder.Pivot;
        target.Rotation = placeholder.Rotation;
    }

    public static void MoveUiIntoContainer(UIBase? container, UILoadable? uiLoadable)
    {
        if (!container.IsAlive())
            Log.Warning("UIUtility.MoveUiIntoContainer - container is null");
        else if (!uiLoadable.IsAlive())
            Log.Warning("UIUtility.MoveUiIntoContainer - uiLoadable is null");
        else
            AddInPlaceholder(uiLoadable.GetRectTransform(), container.GetRectTransform());
    }

    /// <summary>Opens a screen inside an element. The screen is returned before it has loaded.</summary>
    public static T LoadLoadableTypeIntoContainer<T>(UIBase container, bool dontDestroy)
        where T : UILoadable
    {
        var loadable = Managers.UIManager.Open<T>(BackLayer, dontDestroy);
        AddInPlaceholder(loadable.GetRectTransform(), container.GetRectTransform());
        return loadable;
    }

    public static T LoadLoadableTypeIntoContainer<T>(string containerId, bool dontDestroy)
        where T : UILoadable =>
        LoadLoadableTypeIntoContainer<T>(
            Managers.UIManager.GetInstance(containerId) ?? throw new ArgumentException($"No container {containerId} is open."), dontDestroy);

    /// <summary>Changes the pivot, around which the rectangle turns and grows, without moving the rectangle on the screen.</summary>
    public static void SetPivot(RectTransform rectangle, Vector2 pivot)
    {
        var change = (rectangle.Pivot - pivot) * rectangle.Size;
        var shift = Vector3.Transform(new Vector3(change, 0f) * rectangle.LocalScale, rectangle.LocalRotation);
        rectangle.Pivot = pivot;
        rectangle.LocalPosition -= shift;
    }

    /// <summary>Sets the distance to all edges of the parent, for a rectangle that is stretched to its parent.</summary>
    public static void SetPadding(RectTransform rectangle, float padding)
    {
        rectangle.OffsetMin = new Vector2(padding);
        rectangle.OffsetMax = new Vector2(-padding);
    }

    public static void SetPaddingLeft(RectTransform rectangle, float value) => rectangle.OffsetMin = rectangle.OffsetMin with { X = value };

    public static void SetPaddingRight(RectTransform rectangle, float value) => rectangle.OffsetMax = rectangle.OffsetMax with { X = -value };

    public static void SetPaddingTop(RectTransform rectangle, float value) => rectangle.OffsetMax = rectangle.OffsetMax with { Y = -value };

    public static void SetPaddingBottom(RectTransform rectangle, float value) => rectangle.OffsetMin = rectangle.OffsetMin with { Y = value };

    public static RectCorners GetCornersInScreenSpace(RectTransform rectangle, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectangle.GetWorldCorners(corners);
        var (min, max) = (camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2]));
        return new RectCorners(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>Adapts the width of a speech bubble to its text. The text never gets wider than it is now.</summary>
    public static void FitTextBubbleToTextfield(TextUI textfield, string? overrideText)
    {
        if (overrideText is not null)
            textfield.SetText(overrideText);

        var (label, rectangle) = (textfield.Text, textfield.GetRectTransform());
        label.Overflow = TextOverflow.Overflow;
        label.ForceRebuild();
        var width = Math.Min(label.RenderedBounds.Width + 1f, rectangle.Width);
        label.Overflow = TextOverflow.Ellipsis;
        ((RectTransform)rectangle.Parent!).SetSize(0, rectangle.OffsetMin.X - rectangle.OffsetMax.X + width);
    }

    /// <summary>Closes a screen, even while it is loading: then it is hidden at once and closed when it has loaded.</summary>
    public static void CloseUiLoadable(UILoadable? loadable)
    {
        if (!loadable.IsAlive())
            return;

        if (!loadable.IsLoaded())
            loadable.Visible = false;
        WhenLoaded(loadable, loaded => loaded.Close());
    }

    /// <summary>Closes the screen, if it is open, and sets the variable to null.</summary>
    public static void Close<T>(ref T? screen)
        where T : UILoadable
    {
        screen.OrNull()?.Close();
        screen = null;
    }

    /// <summary>Closes the first open screen with an id.</summary>
    public static void TryCloseUiOnScene(string loadableId) => CloseUiLoadable(Managers.UIManager.GetFirstInstanceOf(loadableId));

    /// <summary>Whether the first open screen with this id is visible, or, if there is none, the element with this id.</summary>
    public static bool IsUIVisibleInScene(string loadableId)
    {
        var manager = Managers.UIManager;
        var element = manager.IsInMap(loadableId) ? manager.GetFirstInstanceOf(loadableId) : manager.GetInstance(loadableId);
        return element.IsAlive() && element.SceneObject.ActiveInHierarchy;
    }

    public static void DisableButtons(UILoadable target) => target.SceneObject.GetAllInChildren<ButtonUI>().ForEach(button => button.IsInteractable = false);

    /// <summary>Shows an object from the scene inside an element. The camera stands at the given position in the world.</summary>
    public static void SetupRenderToTexture(RenderToTextureUI element, SceneObject sceneObject, Vector3 cameraPosOffset)
    {
        element.SetTarget(sceneObject);
        element.SetCameraOrientation(cameraPosOffset, Quaternion.Identity);
    }

    /// <summary>Makes all screens in an object survive a change of scene if the screen above them does, and only then.</summary>
    public static void SynchronizeDontDestroyWithParent(SceneObject sceneObject)
    {
        if (LoadableAbove(sceneObject) is not { } parent)
            return;

        foreach (var loadable in sceneObject.GetAllInChildren<UILoadable>(includeInactive: true))
            loadable.SetOptions(parent.DontDestroy);
    }

    /// <summary>Sets whether the visible screens in an object survive a change of scene.</summary>
    public static void SetChildrenLoadableDontDestroy(SceneObject sceneObject, bool dontDestroy) =>
        sceneObject.GetAllInChildren<UILoadable>().ForEach(loadable => loadable.SetOptions(dontDestroy));

    public static bool IsParentDontDestroy(SceneObject sceneObject) => LoadableAbove(sceneObject)?.DontDestroy ?? false;

    public static Camera? GetUICamera() => App.Scenes.FindByTag(SceneObjectCreator.UICameraTag)?.Get<Camera>();

    public static void SetMainUIEnabled(bool isEnabled) =>
        (GetUICamera() ?? throw new InvalidOperationException("There is no UI camera.")).Enabled = isEnabled;

    private static void FitToWidth(RectTransform target, RectTransform placeholder)
    {
        target.SetParent(placeholder.Parent);
        var (scale, pivot) = (placeholder.Width / target.Width, target.Pivot);
        target.AnchorMin = placeholder.AnchorMin;
        target.AnchorMax = placeholder.AnchorMax;
        target.Pivot = placeholder.Pivot;
        target.AnchoredPosition = placeholder.AnchoredPosition;
        target.LocalScale = new Vector3(scale);
        SetPivot(target, pivot);
    }

    private static UILoadable? LoadableAbove(SceneObject sceneObject) => sceneObject.GetComponentInParentExcludingSelf<UILoadable>();

    /// <summary>Calls the action now or as soon as the screen has loaded; never if loading fails.</summary>
    private static void WhenLoaded(UILoadable loadable, Action<UILoadable> action)
    {
        if (loadable.IsLoaded())
        {
            action(loadable);
            return;
        }

        loadable.Loaded += Run;

        void Run(UILoadable loaded)
        {
            loaded.Loaded -= Run;
            action(loaded);
        }
    }
}
