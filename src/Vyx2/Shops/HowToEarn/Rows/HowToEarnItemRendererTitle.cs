namespace Vyx2.Shops;

/// <summary>A heading between the rows. Its layout already contains everything.</summary>
public abstract class HowToEarnItemRendererTitle : HowToEarnItemRenderer
{
    public override void RenderModel()
    {
    }
}
