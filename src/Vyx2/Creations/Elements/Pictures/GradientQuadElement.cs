/*
 * Paints a quad by giving each of its four corners a colour. OnModelUpdated sets a material that
 * all gradients share and then calls SetColors, which reads the direction from the model, so the
 * model must be set first.
 */
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>A rectangle with a gradient of two or three colours.</summary>
public sealed class GradientQuadElement : MeshQuadElement
{
    private static readonly StaticState<Material?> VertexColorMaterial = new(() => null);

    public override Task OnModelUpdated()
    {
        // Made on first use, and again if OrNull finds no usable material in the shared state.
        Renderer.SharedMaterial = VertexColorMaterial.Value = VertexColorMaterial.Value.OrNull() ?? new Material("Custom/VColorOpaque");
        if (model is GradientQuadElementModel gradient)
            SetColors(gradient.Colors);
        return Task.CompletedTask;
    }

    public override void SetColors(IReadOnlyList<Color>? colors)
    {
        var (first, second, third) = (ColorAt(colors, 0, Color.White), ColorAt(colors, 1, Color.White), ColorAt(colors, 2, Color.White));
        // Used by two-colour diagonals: red and blue give red at top left, blue at bottom right
        // and purple in the other corners.
        var between = Color.Lerp(first, second, 0.5f);

        // The order is bottom left, bottom right, top left, top right.
        Color[] corners = (((GradientQuadElementModel)model!).GradientType, colors?.Count ?? 0) switch
        {
            (GradientType.Horizontal, _) => [second, second, first, first],
            (GradientType.Vertical, _) => [first, second, first, second],
            (GradientType.Diagonal, 0 or 2) => [between, second, first, between],
            (GradientType.Diagonal, 3) => [second, third, first, second],
            _ => [Color.Clear, Color.Clear, Color.Clear, Color.Clear],
        };
        Renderer.Mesh!.Colors = corners;
    }
}
