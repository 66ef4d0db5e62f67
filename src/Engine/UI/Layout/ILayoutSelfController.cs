namespace Engine.UI;

/// <summary>Sets the size of its own rectangle, before the other controllers of the object place anything.</summary>
public interface ILayoutSelfController : ILayoutController;
