namespace Vyx2.UI;

public enum ButtonType
{
    Close = 0,
    Save = 1,
    AvatarPreview = 2,
    OwnedItemRenderer = 3,
    UnownedItemRenderer = 4,
    Done = 5,
    Reset = 6,
    Basket = 7,
    Category = 8,
    ClothesShopButton = 100,
    BeautyClinicButton = 101,
}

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
