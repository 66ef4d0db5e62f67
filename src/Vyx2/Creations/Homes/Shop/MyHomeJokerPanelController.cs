using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Leads the buttons of the item panel to the furniture.</summary>
public sealed class MyHomeJokerPanelController : JokerPanelControllerBase
{
    protected override Type JokerPanelType => typeof(JokerPanelForUGCEditors);

    private JokerPanelForUGCEditors Panel => (JokerPanelForUGCEditors)JokerPanelLoadable!;

    protected override void HookUpButtons()
    {
        base.HookUpButtons();
        Panel.ClickedDeleteButton += OnClickedDeleteButton;
        Panel.ClickedFlipButton += OnClickedFlipButton;
    }

    protected override void UnhookButtons()
    {
        base.UnhookButtons();
        Panel.ClickedDeleteButton -= OnClickedDeleteButton;
        Panel.ClickedFlipButton -= OnClickedFlipButton;
    }

    private void OnClickedDeleteButton(VYXItemRelation item) => ShopAndUGCEditorBinder.RemoveButtonClicked(item);

    private void OnClickedFlipButton(VYXItemRelation item) => ShopAndUGCEditorBinder.FlipButtonClicked(item);
}
