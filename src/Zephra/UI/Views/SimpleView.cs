namespace Zephra.UI;

/// <summary>A view without a view model of its own type. Other code may hand it an object to show.</summary>
public class SimpleView : View
{
    public void SetModel(object? model) => SetModelInternal(model);

    protected virtual void SetModelInternal(object? model)
    {
    }
}
