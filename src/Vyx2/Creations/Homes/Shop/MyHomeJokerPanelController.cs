/*
 * Connects the buttons of the item panel with the home editor while furniture is selected. Delete
 * and flip go through ShopAndUGCEditorBinder, while recolouring opens a colour picker that this
 * class owns. The handlers live as long as the buttons are hooked up, and the selection is
 * followed from awakening to destruction.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <summary>Applies the actions of the item panel's buttons to the selected furniture.</summary>
public sealed class MyHomeJokerPanelController : JokerPanelControllerBase
{
    private readonly ColorPickerController colours = new();

    protected override Type JokerPanelType => typeof(JokerPanelForUGCEditors);

    private JokerPanelForUGCEditors Panel => (JokerPanelForUGCEditors)JokerPanelLoadable!;

    protected override void HookUpButtons()
    {
        base.HookUpButtons();
        Panel.ClickedDeleteButton += OnClickedDeleteButton;
        Panel.ClickedFlipButton += OnClickedFlipButton;
        Panel.ClickedRecolourButton += OnClickedRecolourButton;
    }

    /// <summary>
    /// Must mirror HookUpButtons: a handler left behind would act twice for one click after the
    /// next hooking up.
    /// </summary>
    protected override void UnhookButtons()
    {
        base.UnhookButtons();
        Panel.ClickedDeleteButton -= OnClickedDeleteButton;
        Panel.ClickedFlipButton -= OnClickedFlipButton;
        Panel.ClickedRecolourButton -= OnClickedRecolourButton;
        colours.Forget();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Selection.SelectionUpdated += CloseColours;
    }

    protected override void OnDestroyed()
    {
        Selection.SelectionUpdated -= CloseColours;
        base.OnDestroyed();
    }

    private void OnClickedDeleteButton(VYXItemRelation item) => ShopAndUGCEditorBinder.RemoveButtonClicked(item);

    private void OnClickedFlipButton(VYXItemRelation item) => ShopAndUGCEditorBinder.FlipButtonClicked(item);

    /// <summary>
    /// Without an editor UI the picker gets null as its container.
    /// </summary>
    private void OnClickedRecolourButton(VYXItemRelation item) => colours.Show(
        ugcElement: null, item, ShopTabs.DefaultPalettes(), CurrentMyHomeEditor.EditorUi?.PopupContainer, hideCloseButton: false, allowCustomColor: true);

    /// <summary>
    /// The picker was opened for one item, so it closes when the selection changes.
    /// </summary>
    private void CloseColours()
    {
        colours.Forget();
        colours.Close();
    }
}
