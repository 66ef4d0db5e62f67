namespace Engine.UI;

/// <summary>Gives its own rectangle a size, before the other controllers of the object place anything.</summary>
public interface ILayoutSelfController : ILayoutController;
