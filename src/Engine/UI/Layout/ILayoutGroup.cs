namespace Engine.UI;

/// <summary>Places the children of its object, so that a change in one of them concerns all.</summary>
public interface ILayoutGroup : ILayoutController;
