using System.Numerics;
using Engine.Drawing;
using Engine.Physics;

namespace Vyx2.Creations;

/// <summary>A picture whose corners keep their shape when it is stretched. The model stores its size relative to the original picture.</summary>
public sealed class ResizeableSpriteElement : SpriteElement, IResizable
{
    private Vector2? referenceSize;
    private BoxCollider? boxCollider;

    private ResizeableSpriteElementModel Shape => (ResizeableSpriteElementModel)model!;

    public override async Task OnModelUpdated()
    {
        await base.OnModelUpdated();
        if (referenceSize is not null)
            return;

        referenceSize = Renderer.Sprite?.Size ?? Vector2.One;
        Renderer.DrawMode = SpriteDrawMode.Sliced;
        Renderer.Size = Drawable(Shape.Size * referenceSize.Value);
    }

    /// <param name="size">The size in world units, independent of the element's scale.</param>
    public void SetSize(Vector3 size)
    {
        Renderer.Size = Drawable(Vector2.Abs(size.AsVector2() / Transform.WorldScale.AsVector2()));
        boxCollider.OrNull()?.Size = GetLocalSize();
        Shape.Size = Renderer.Size / (referenceSize ?? Vector2.One);
    }

    public override Vector3 GetLocalCenter() => Vector3.Zero;

    public override Vector3 GetLocalSize() => new(Renderer.Size, 1f);

    public override BoxCollider AddCollider() => boxCollider = base.AddCollider();
}
