namespace Zephra.UI;

/// <summary>Lets a list have rows of several kinds.</summary>
public interface IItemListFactoryRendererBase
{
    /// <summary>Null for a model that the list does not show.</summary>
    Type? GetRendererTypeBasedOnModel(object model);
}
