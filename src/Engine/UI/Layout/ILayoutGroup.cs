namespace Engine.UI;

/// <summary>Places the children of its object, so that a change of one child can affect all.</summary>
public interface ILayoutGroup : ILayoutController;
