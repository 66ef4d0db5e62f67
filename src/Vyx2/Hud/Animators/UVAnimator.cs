/*
 * Drives the offset and tiling of a material's main texture with four independent ValueAnimators,
 * one for each axis. Each frame reads the present values, replaces those whose animator is on and
 * writes them back.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Hud;

/// <summary>Moves and stretches the texture of a mesh.</summary>
public sealed class UVAnimator : ZephraBehaviour
{
    private Material targetMaterial = null!;

    public MeshRenderer Target { get; set; } = null!;

    public ValueAnimator OffsetX { get; set; } = new();

    public ValueAnimator OffsetY { get; set; } = new();

    public ValueAnimator TilingX { get; set; } = new();

    public ValueAnimator TilingY { get; set; } = new();

    protected override void OnAwake()
    {
        base.OnAwake();
        // Target must be set before the component awakes, because its material is fetched here and
        // used in each update.
        targetMaterial = Target.Material;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        targetMaterial.SetTextureOffset(Shaders.MainTexture, Advance(targetMaterial.GetTextureOffset(Shaders.MainTexture), OffsetX, OffsetY));
        targetMaterial.SetTextureScale(Shaders.MainTexture, Advance(targetMaterial.GetTextureScale(Shaders.MainTexture), TilingX, TilingY));
    }

    /// <summary>
    /// An axis whose animator is off keeps its present value, and its animator's time stands still.
    /// </summary>
    private static Vector2 Advance(Vector2 value, ValueAnimator x, ValueAnimator y) =>
        new(x.IsOn ? x.Update(App.Clock.DeltaTime) : value.X, y.IsOn ? y.Update(App.Clock.DeltaTime) : value.Y);
}
