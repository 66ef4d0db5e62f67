/*
 * Gives each UI test its own runtime, with a canvas to put controls on, and disposes of the
 * runtime afterwards. Derived constructors can add controls at once, because the canvas is ready
 * before their bodies run.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests;

/// <summary>A program with one overlay canvas of 1000 by 1000 units, a unit being a pixel.</summary>
public abstract class UIFixture : IDisposable
{
    protected UIFixture()
    {
        Runtime.Screen.Resize(1000, 1000);
        Canvas = new SceneObject("canvas").AddComponent<Canvas>();
        Canvas.Mode = CanvasMode.Overlay;
    }

    protected HeadlessPlatform Platform => (HeadlessPlatform)Runtime.Platform;

    /// <summary>
    /// Created by an initializer, so it exists before the constructor body resizes its screen.
    /// </summary>
    protected Runtime Runtime { get; } = new(new RuntimeOptions { SortingLayers = ["Default", "Most Top"] });

    protected Canvas Canvas { get; }

    public virtual void Dispose() => Runtime.Dispose();

    /// <summary>Adds an object in the middle of its parent.</summary>
    protected T Add<T>(string name, float width, float height, Transform? parent = null)
        where T : Component, new()
    {
        var added = new SceneObject(name, parent ?? Canvas.Transform, rect: true).AddComponent<T>();
        added.RectTransform.SizeDelta = new Vector2(width, height);
        return added;
    }

    /// <summary>
    /// The control shares its object with an Image, which Add has already sized.
    /// </summary>
    protected T AddControl<T>(string name, float width, float height, Transform? parent = null)
        where T : Component, new() => Add<Image>(name, width, height, parent).SceneObject.AddComponent<T>();
}
