namespace Zephra.UI;

/// <summary>A view that is told from outside what to show, if anything.</summary>
public class SimpleView : View
{
    public void SetModel(object? model) => SetModelInternal(model);

    protected virtual void SetModelInternal(object? model)
    {
    }
}
