namespace Zephra.UI;

/// <summary>Says which class of renderer shows the model at a place.</summary>
public interface IRendererTypeProvider
{
    Type GetTypeAt(int index);
}
