namespace Engine.UI;

/// <summary>Is told when the object must do what a click would do, without a pointer.</summary>
public interface ISubmitHandler
{
    void OnSubmit();
}
