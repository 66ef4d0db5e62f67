namespace Vyx2.UI;

/// <summary>Maps the types of buttons to actions. Buttons anywhere in a scene report their type when they are clicked.</summary>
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
