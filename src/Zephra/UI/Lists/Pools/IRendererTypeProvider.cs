namespace Zephra.UI;

/// <summary>Determines which class of renderer shows the model at an index.</summary>
public interface IRendererTypeProvider
{
    Type GetTypeAt(int index);
}
