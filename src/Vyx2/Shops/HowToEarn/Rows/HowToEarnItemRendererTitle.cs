namespace Vyx2.Shops;

/// <summary>A heading, which is its layout and nothing more.</summary>
public abstract class HowToEarnItemRendererTitle : HowToEarnItemRenderer
{
    public sealed override void RenderModel()
    {
    }
}
