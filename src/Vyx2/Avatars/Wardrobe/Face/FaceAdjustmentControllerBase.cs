using Vyx2.Shops;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Opens the window with the face sliders in a dressing screen. Only one such window can be open.</summary>
public abstract class FaceAdjustmentControllerBase : ZephraBehaviour
{
    protected FaceAdjustmentWindow? Window { get; private set; }

    public void OpenFaceAdjustments() => OpenFaceAdjustments(
        Managers.UIManager.GetFirstInstanceOf(GetLayoutLoadableId())?.GetComponentById(GetContainerInstanceId())?.Transform);

    public void OpenFaceAdjustments(Transform? container)
    {
        UIUtility.TryCloseUiOnScene(ColorPickerLoadable.Id);
        if (Window.IsAlive() || Managers.UIManager.GetFirstInstanceOf(FaceAdjustmentWindowBase.LOADABLE_ID) is not null)
            return;

        if (container is not RectTransform place)
        {
            OnNotOpened();
            return;
        }

        Window = Managers.UIManager.Open<FaceAdjustmentWindow>();
        Window.Closed += OnUIClosed;
        UIUtility.AddInPlaceholder(Window.RectTransform, place);
    }

    protected virtual void OnUIClosed(UILoadable loadable)
    {
        loadable.Closed -= OnUIClosed;
        Window = null;
    }

    /// <summary>Called if the screen has no container for the window.</summary>
    protected abstract void OnNotOpened();

    protected abstract string GetLayoutLoadableId();

    protected abstract string GetContainerInstanceId();
}
