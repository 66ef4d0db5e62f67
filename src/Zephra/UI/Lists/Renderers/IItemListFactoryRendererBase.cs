namespace Zephra.UI;

/// <summary>Chooses a renderer class for each model, so that a list can have several kinds of rows.</summary>
public interface IItemListFactoryRendererBase
{
    /// <summary>Returns the renderer class, or null if the list does not show the model.</summary>
    Type? GetRendererTypeBasedOnModel(object model);
}
