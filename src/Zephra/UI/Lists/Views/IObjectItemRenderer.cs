namespace Zephra.UI;

/// <summary>A renderer for lists whose models have no type in common.</summary>
public interface IObjectItemRenderer : IItemRenderer<object>;
