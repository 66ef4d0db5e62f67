using Zephra.UI;

namespace Vyx2.UI;

/// <summary>The same as <see cref="ButtonMappable"/>, for screens that are made of a layout.</summary>
public abstract class ButtonMappableLoadable : UILoadable
{
    private readonly Dictionary<ButtonType, Action> actions = [];

    public void OnClickedButton(ButtonType btnType) => actions.GetValueOrDefault(btnType)?.Invoke();

    protected void Map(ButtonType buttonType, Action action) => actions.Add(buttonType, action);

    protected override void OnDisposed()
    {
        actions.Clear();
        base.OnDisposed();
    }
}
