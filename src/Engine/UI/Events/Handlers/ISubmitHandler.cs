namespace Engine.UI;

/// <summary>The object was asked to do what it is there for, without a pointer.</summary>
public interface ISubmitHandler
{
    void OnSubmit();
}
