namespace Engine.UI;

/// <summary>A component that is told when code wants its object to do what a click would do.</summary>
public interface ISubmitHandler
{
    void OnSubmit();
}
