/*
 * Paints the whole quad with the first colour of the list, white by default. The shader is set
 * first, because SetColors writes to its _Color property.
 */
namespace Vyx2.Creations;

/// <summary>A rectangle in a single colour.</summary>
public sealed class QuadElement : MeshQuadElement
{
    public override Task OnModelUpdated()
    {
        Renderer.Material.Shader = "Unlit/Color";
        SetColors(((QuadElementModel)model!).Colors);
        return Task.CompletedTask;
    }

    public override void SetColors(IReadOnlyList<Color>? colors) => Renderer.Material.SetColor("_Color", ColorAt(colors, 0, Color.White));
}
