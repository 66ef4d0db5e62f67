namespace Vyx2.UI;

/// <summary>Lets buttons anywhere in a scene report their kind, and says what each kind does.</summary>
public abstract class ButtonMappable : ZephraBehaviour
{
    private readonly Dictionary<ButtonType, Action> actions = [];

    public void OnClickedButton(ButtonType btnType) => actions.GetValueOrDefault(btnType)?.Invoke();

    protected void Map(ButtonType buttonType, Action action) => actions.Add(buttonType, action);

    protected override void OnDestroyed()
    {
        actions.Clear();
        base.OnDestroyed();
    }
}
