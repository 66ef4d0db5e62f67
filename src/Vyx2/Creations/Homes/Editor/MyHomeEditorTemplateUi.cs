using Engine.UI;
using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.Shops;
using Vyx2.UI;

namespace Vyx2.Creations;

/// <summary>The frame around the shop in the home editor, with the buttons to save, to leave and to change the style.</summary>
public sealed class MyHomeEditorTemplateUi : ShopLayoutComponent
{
    public RectTransform UnownedItemsSelectorContainer { get; set; } = null!;

    [Authored]
    private RectTransform Money { get; set; } = null!;

    [Authored]
    private Button SaveButton { get; set; } = null!;

    [Authored]
    private Button BackButton { get; set; } = null!;

    [Authored]
    private Button ChangeLayoutButton { get; set; } = null!;

    /// <summary>The place of the button that lets somebody else play.</summary>
    [Authored]
    private RectTransform NextPlayer { get; set; } = null!;

    public void SetButtonsActive(bool isActive)
    {
        NextPlayer.SceneObject.SetActive(isActive);
        foreach (var button in (ReadOnlySpan<Button>)[SaveButton, BackButton, ChangeLayoutButton])
            button.SceneObject.SetActive(isActive);
    }

    /// <summary>Enables the back button. It is disabled from a change of style on, which cannot be undone.</summary>
    public void SetBackEnabled(bool isEnabled) => BackButton.IsInteractable = isEnabled;

    protected override void OnCreated()
    {
        base.OnCreated();
        this.Listen<MyHomeLayoutChanged>(OnLayoutChanged);
        Publish(MyHomeEditorEvent.EventType.Opened);
        SaveButton.Clicked.Add(() => Publish(MyHomeEditorEvent.EventType.SaveButtonClicked));
        BackButton.Clicked.Add(() => Publish(MyHomeEditorEvent.EventType.BackButtonClicked));
        ChangeLayoutButton.Clicked.Add(() => Publish(MyHomeEditorEvent.EventType.ResetLayoutClicked));
        CurrentMyHomeEditor.EditorUi = this;
        SomebodyElseButton.PutInto(NextPlayer);
        UIUtility.AddInPlaceholder(Managers.UIManager.Open<CoinsAndDiamondsResourceBar>(nameof(UIConfig.FixedLayers.Back)).GetRectTransform(), Money);
    }

    protected override void OnRemoved()
    {
        Publish(MyHomeEditorEvent.EventType.Closed);
        if (CurrentMyHomeEditor.EditorUi == this)
            CurrentMyHomeEditor.EditorUi = null;
    }

    private static void Publish(MyHomeEditorEvent.EventType type) => EventBus.Instance.Publish(new MyHomeEditorEvent(type));

    private void OnLayoutChanged(MyHomeLayoutChanged e) => SetBackEnabled(false);
}
