using Vyx2.Creations;

namespace Vyx2.Shops;

/// <summary>The panel for the selected element, as far as the shop beside the page uses it.</summary>
public interface IArtbookItemPanel
{
    /// <summary>What kind of element the panel shows.</summary>
    UGCElementType TargetUgcType { get; }

    /// <summary>Shows the element in the panel; null hides the panel.</summary>
    void Show(UGCElement? element);

    void Refresh();

    void CloseColorPicker();
}
