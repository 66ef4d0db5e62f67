using Vyx2.Shops;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Opens the one window with the sliders of the face inside a dressing screen.</summary>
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

    /// <summary>The screen has no place for the window.</summary>
    protected abstract void OnNotOpened();

    protected abstract string GetLayoutLoadableId();

    protected abstract string GetContainerInstanceId();
}
