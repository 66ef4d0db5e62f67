/*
 * Builds a list row from a panel and a fixed text, and recolours the panel for each model while
 * counting how often that happens. SetupComponents must have run before RenderModel, which uses
 * the panel.
 */
using System.Numerics;
using Engine;
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Benchmarks;

/// <summary>A coloured panel with a text on it.</summary>
internal sealed class BenchmarkRow : ItemListRendererBase
{
    private static readonly Color[] Colors = [Color.White, Color.Red, Color.Green];

    private Image panel = null!;

    /// <summary>How many models all rows have shown.</summary>
    public static int Renderings { get; set; }

    public override string GetResourceId() => "";

    public override void RenderModel()
    {
        Renderings++;
        // The model must be a boxed int of zero or more; 4 gives 4 % 3 = 1, red.
        panel.Color = Colors[(int)Model! % Colors.Length];
    }

    public override Vector2 CalculateSpace(bool isVertical, RectTransform rect) => new(rect.Width, 120f);

    protected override void OnAwake()
    {
        base.OnAwake();
        Id = nameof(BenchmarkRow);
    }

    protected override void SetupComponents()
    {
        panel = SceneObject.AddComponent<Image>();
        new SceneObject("text", Transform, rect: true).AddComponent<TextGraphic>().Text = "A row of the list";
    }
}
